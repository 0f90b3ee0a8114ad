import { StyleSheet } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { ListHeading } from '@/component/screen/ListHeading';
import { Sections } from '@/component/screen/Sections';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import type { FormFields } from '@/core/useForm';

import { routeOf, ScheduleDetails } from '../details/requestSections';
import { modeIcon } from '../modeIcon';
import type { TravelRequestDetails, TravelSchedule } from '../types';
import { EntryButtons } from './EntryButtons';
import { RequestOwner } from './RequestOwner';
import { journeyFault } from './schedule';
import { withEntry } from './travelRequest';

/** The journeys of a request. */
export function TravelScheduleStep({ request: { form, change } }: { request: FormFields<TravelRequestDetails> }) {
  const open = (schedule?: TravelSchedule) =>
    RootNavigation.navigate(Routes.AddTravelSchedule, {
      of: [form.TravelRequestId, form.ListTravelSchedule.indexOf(schedule!)],
      schedule,
      travellers: form.ListTravellers,
      travelTypeId: form.TravelTypeId,
      callBack: (row) =>
        change((now) => ({ ListTravelSchedule: withEntry(now.ListTravelSchedule, row, 'ScheduleId') })),
    });
  const remove = (row: TravelSchedule) =>
    change((now) => ({ ListTravelSchedule: now.ListTravelSchedule.filter((one) => one !== row) }));

  return (
    <KeyboardScroll contentContainerStyle={styles.content}>
      <RequestOwner request={form} />
      <ListHeading title="Travel Schedules" mandatory addTitle="Add Schedule" onAdd={() => open()} />
      {!form.ListTravelSchedule.length && <EmptyList />}
      <Sections
        sections={form.ListTravelSchedule.map((row) => ({
          key: row.ScheduleId!,
          title: routeOf(row),
          line: journeyFault(row, form),
          hasFault: !!journeyFault(row, form),
          left: modeIcon(row.TravelModeId),
          render: () => (
            <>
              <ScheduleDetails schedule={{ ...row, BookingPrefId: Number(row.BookingPrefId) }} buttons={[]} />
              <EntryButtons
                what="Schedule"
                question="Do you want to delete this schedule?"
                onEdit={() => open(row)}
                onDelete={() => remove(row)}
              />
            </>
          ),
        }))}
      />
    </KeyboardScroll>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: 16, gap: 12 } });
