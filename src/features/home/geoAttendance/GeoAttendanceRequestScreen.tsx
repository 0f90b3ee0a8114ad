import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { DateField } from '@/controls/DateField';
import { asksForMore } from '@/controls/dayRange';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { confirm, showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useNote } from '@/core/sending/useSending';
import { useStore } from '@/core/store';
import { useForm } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useToday } from '@/core/useToday';
import { useTyped } from '@/core/useTyped';

import { GetEmpAttendanceRequestList, GetSession, PostAttendanceRequest } from '../services';
import type { EmployeeGeoAttendanceRequest } from '../types';
import {
  approvedEntries,
  entriesIn,
  entriesWithout,
  freeSessions,
  keyOf,
  requestChecks,
  toRequest,
  type Days,
  type GeoAttendanceRequestEntry,
  type RequestForm,
} from './requests';

const ownRequests: Lookup<EmployeeGeoAttendanceRequest, GeoAttendanceRequestEntry[]> = {
  rows: async () => recordsIn((await GetEmpAttendanceRequestList()).payload),
  id: keyOf,
  /** Those that have arrived. */
  find: (added, sent) => {
    const missing = entriesWithout(added, sent);
    return missing.length < sent.length && sent.filter((entry) => !missing.includes(entry));
  },
};

const rangesOf = (entries: GeoAttendanceRequestEntry[]) => entries.map(({ start, end }) => ({ from: start, to: end }));

const emptyForm: RequestForm = { start: '', end: '', session: undefined };

/** Where an employee asks to be followed on the way to work outside of the office. */
export function GeoAttendanceRequestScreen() {
  const [user] = useState(() => getUserInfo()!);
  const isTrackingOn = useStore((state) => state.isTrackingOn);
  const hasSchedule = useStore((state) => !!state.locationSchedule);
  const sessions = useList(GetSession);
  const requests = useList(GetEmpAttendanceRequestList, { isQuiet: true });

  const today = useToday();
  const { form, change, reset, passes, value, choice } = useForm(emptyForm);
  const [added, setAdded] = useTyped<GeoAttendanceRequestEntry[]>('added', []);
  /** The last days that were chosen, and what had been added by then. It stays while the form is filled in anew. */
  const [search, setSearch] = useState<{ days: Days; added: GeoAttendanceRequestEntry[] } | undefined>(() =>
    form.start && form.end ? { days: form, added } : undefined,
  );

  const approved = search ? entriesIn(search.days, approvedEntries(requests.rows, sessions.rows)) : [];
  const earlier = search ? entriesIn(search.days, added).filter((entry) => search.added.includes(entry)) : [];
  const offered = search ? freeSessions(sessions.rows, [...approved, ...earlier]) : [];
  const listed = [...approved, ...added];
  const stillOffered = ({ session }: RequestForm) =>
    offered.find((one) => sameId(one.SessionMappingId, session?.SessionMappingId));
  const session = stillOffered(form);

  const chooseDays = (changed: Partial<Days>) => {
    const days = { ...form, ...changed };
    change(changed);
    if (days.start && days.end) setSearch({ days, added });
    if (sessions.failure) sessions.reload();
  };

  /** All that has been added then; nothing when something is missing. */
  const add = () => {
    if (!passes((now) => requestChecks({ ...now, session: stillOffered(now) }))) return;
    const entries = [...added, { ...form, session: session! }];
    setAdded(entries);
    reset();
    return entries;
  };

  const steps = useSteps('sending');
  useNote(() => form.start && steps.note('requests', ownRequests), form);
  const [submit, isSending] = useAction(async () => {
    const entries = form.start || form.end || session ? add() : added;
    if (!entries?.length) return;
    const arrived: GeoAttendanceRequestEntry[] = (await steps.settle('requests'))?.answer ?? [];
    const left = entries.filter((entry) => !arrived.includes(entry));
    const changed = arrived.filter((entry) => !entries.includes(entry));
    const question = `\n${asksForMore(rangesOf(changed), rangesOf(left))}`;
    if (left.length && changed.length && !(await confirm('Confirm?', question))) return;
    if (arrived.length) steps.forget();
    setAdded(left);
    const post = () => PostAttendanceRequest(left.map((entry) => toRequest(entry, user)));
    if (left.length) await steps.do('requests', left, post, ownRequests);
    steps.forget();
    setAdded([]);
    setSearch(undefined);
    const isMore = changed.length > 0 && !left.length;
    showFlashMessage(
      isMore ? 'Your request has arrived, with what you have deleted since.' : 'Request submitted successfully',
    );
    requests.reloadAfterChange();
  });

  const remove = async (entry: GeoAttendanceRequestEntry) => {
    if (!(await confirm('Confirm?', '\nDo you want to delete the selected session?'))) return;
    setAdded((last) => last.filter((one) => one !== entry));
  };

  return (
    <FormScreen header_title="Geo-Attendance Request">
      <Text style={styles.question}>Please select the duration for which your location needs to be tracked.</Text>
      <FieldRow>
        <DateField
          label="Start Date"
          placeholder="Start Date"
          {...value('start')}
          onChange={(start) => chooseDays({ start })}
          disabled={isTrackingOn || hasSchedule}
          format="YYYY-MM-DD"
          min={today}
        />
        <DateField
          label="End Date"
          placeholder="End Date"
          {...value('end')}
          onChange={(end) => chooseDays({ end })}
          disabled={isTrackingOn}
          format="YYYY-MM-DD"
          min={today}
        />
      </FieldRow>
      <AnchoredDropdown
        {...choice('session')}
        defaultText="Select Session"
        options={offered}
        selected={session}
        rowKeyExtractor={({ SessionMappingId }) => SessionMappingId}
        rowValueExtractor={({ SessionDescription }) => SessionDescription}
      />
      <View style={styles.buttons}>
        <Button button_title="Add Request" kind="outline" buttonStyle={styles.button} onPress={add} />
        <Button button_title="Submit" buttonStyle={styles.button} disabled={isSending} onPress={submit} />
      </View>
      <View role="list" style={listed.length > 0 && styles.list}>
        {listed.map((entry, index) => (
          <View key={index} role="listitem" style={styles.entry}>
            <View style={styles.entryText}>
              <Text style={styles.days}>{`${shownDay(entry.start)} to ${shownDay(entry.end)}`}</Text>
              <Text style={styles.session}>{entry.session.SessionDescription}</Text>
            </View>
            {added.includes(entry) && (
              <IconButton
                label="Delete"
                icon="trash"
                size={22}
                color={look.delete}
                disabled={isSending}
                onPress={() => remove(entry)}
              />
            )}
          </View>
        ))}
      </View>
    </FormScreen>
  );
}

const shownDay = (day: string) => formatDate(day, 'DD-MM-YYYY', 'written');

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  question: { marginBottom: 6, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[22] },
  buttons: { flexDirection: 'row', marginTop: 10, marginBottom: 14, gap: 12 },
  button: { flex: 1 },
  list: { borderBottomWidth: 1, borderBottomColor: look.hairline },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingVertical: 10,
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: look.hairline,
  },
  entryText: { flex: 1, gap: 2 },
  days: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[20] },
  session: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18], color: look.secondaryText },
});
