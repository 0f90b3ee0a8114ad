import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { LookupField } from '@/controls/LookupField';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { showAlert, showFlashMessage } from '@/core/messages';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { LookupItem } from '@/core/types';
import { useTyped } from '@/core/useTyped';
import { unbroken } from '@/platform/unbroken';

import { GetSessionWaiverDetails } from '../services';
import type { SessionAttendance, SessionWaiverDetails } from '../types';
import { sendWaivers } from './sendWaivers';
import { askedIn, faultOf, isOther, missedSessions, reasonText, type Reasons } from './waiver';

interface SessionWaiverPopupProps {
  trainingId: number;
  /** What can be chosen as a reason. */
  arrCategory: LookupItem[];
  sessionObj: SessionWaiverDetails;
  onClose: () => void;
}

/** Asks why the user has missed sessions of a training, and later shows what was said. */
export function SessionWaiverPopup({ trainingId, arrCategory, sessionObj, onClose }: SessionWaiverPopupProps) {
  const [waiver, setWaiver] = useState(sessionObj);
  /** Once something was sent: what the firm has taken can't be changed any more. */
  const [isOutdated, setOutdated] = useState(false);
  const { CanISubmitWaiver, IsWaiverSubmitted } = waiver;
  const isOpen = !IsWaiverSubmitted && !!CanISubmitWaiver;
  const [reasons, setReasons] = useTyped<Reasons>(`waiver ${trainingId}`, {});
  const [wasChecked, setChecked] = useState(false);
  const sessions = missedSessions(waiver);
  const asked = askedIn(waiver);

  const refresh = async () => {
    const { payload } = await accepted(GetSessionWaiverDetails(trainingId));
    setWaiver(payload);
    setOutdated(false);
    return payload;
  };

  const change = useChange({ peek: refresh, reloadAfterChange: () => {} }); // the next press does, where nothing came
  const [submit] = useAction(async () => {
    if (isOutdated) {
      const now = await refresh();
      const hasArrived = now.IsWaiverSubmitted || askedIn(now).length < asked.length;
      if (hasArrived) return showFlashMessage('What had arrived already stands here as it was sent.');
    }
    const faults = asked.flatMap(({ session, number }) => {
      const fault = faultOf(reasons[session.SessionId]);
      return fault ? { number, fault } : [];
    });
    setChecked(true);
    for (const { number, fault } of faults) showAlert(`Session ${number}`, fault, 'OK');
    if (faults.length || !asked.length) return;
    setOutdated(true);
    const given = asked.map(({ session }) => ({ id: session.SessionId, ...reasons[session.SessionId] }));
    await change(sendWaivers(trainingId, given), {
      done: 'Waiver submitted successfully.',
      isDone: (now) => !!now.IsWaiverSubmitted,
      reloads: false,
    });
    onClose();
  });

  return (
    <PopupFrame
      title="Training Waiver"
      isTyped={isOpen && asked.some(({ session }) => reasons[session.SessionId])}
      onClose={onClose}
    >
      {!CanISubmitWaiver && !IsWaiverSubmitted && (
        <Text kind="small" style={styles.late}>
          {"You can't submit waiver form as the last date of submission has passed. "}
        </Text>
      )}
      <KeyboardScroll style={styles.scroll} contentContainerStyle={styles.sessions}>
        {sessions.map((missed) => {
          const { session, number } = missed;
          const given = reasons[session.SessionId] ?? {};
          const fault = wasChecked ? faultOf(given) : undefined;
          const change = (part: Reasons[number]) =>
            setReasons((last) => ({ ...last, [session.SessionId]: { ...last[session.SessionId], ...part } }));
          return (
            <View key={session.SessionId} role="group" aria-label={`Session ${number}`} style={styles.session}>
              <SessionHead session={session} number={number} />
              {isOpen && asked.some((one) => one.number === missed.number) ? (
                <>
                  <Text kind="small">
                    Waiver Reason<Text style={styles.star}> *</Text>
                  </Text>
                  <LookupField
                    label="Waiver Reason"
                    placeholder="Please select"
                    noCaption
                    items={arrCategory}
                    value={given.reason}
                    onChange={(reason) => change({ reason })}
                    fault={fault && !given.reason ? missing : undefined}
                  />
                  {isOther(given.reason) && (
                    <>
                      <Text kind="small">
                        Please specify the reason for not attending the above session(s).
                        <Text style={styles.star}> *</Text>
                      </Text>
                      <Field
                        label="Enter Reason"
                        noCaption
                        autoCorrect={false}
                        autoCapitalize="none"
                        value={given.text}
                        onChangeText={(text) => change({ text })}
                        fault={fault ? missing : undefined}
                      />
                    </>
                  )}
                </>
              ) : (
                (session.WaiverCategoryCD || session.Comments) && (
                  <Text kind="small">
                    <Text style={styles.quiet}>Reason for not attending:- </Text>
                    {reasonText(session, arrCategory)}
                  </Text>
                )
              )}
            </View>
          );
        })}
      </KeyboardScroll>
      {isOpen && <Button button_title="Submit" onPress={() => void submit()} buttonStyle={styles.submit} />}
    </PopupFrame>
  );
}

const missing = {};

const attendances: Record<number, { label: string; color: string }> = {
  [AppConstants.CNST_ATTENDACE_ON_LEAVE]: { label: 'On Leave', color: AppConstants.blueColor },
  [AppConstants.CNST_ATTENDACE_EXCUSED]: { label: 'Excused', color: '#fea80b' },
  [AppConstants.CNST_ATTENDACE_ABSENT]: { label: 'Absent', color: look.delete },
};

function SessionHead({ session, number }: { session: SessionAttendance; number: number }) {
  const attendance = attendances[session.Attendance];
  const at = (time: string) => formatDate(time, 'hh:mm A', 'UTC');
  return (
    <View style={styles.head}>
      {attendance && (
        <View style={styles.attendance}>
          <Icon name="check-square" color={attendance.color} />
          <Text kind="caption" style={styles.label}>
            {attendance.label}
          </Text>
        </View>
      )}
      <View>
        <Text kind="name">{`Session ${number}`}</Text>
        <Text kind="small">{unbroken(formatDate(session.SessionDate, 'DD-MMM-YYYY', 'UTC'))}</Text>
        <Text kind="small" style={styles.quiet}>{`${at(session.StartTime)} - ${at(session.EndTime)}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  late: { paddingHorizontal: 16, paddingBottom: 8, color: look.delete },
  scroll: { flexGrow: 0, flexShrink: 1 },
  sessions: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 16, gap: 12 },
  session: { padding: 12, gap: 10, borderRadius: 7, borderWidth: 1, borderColor: AppConstants.borderColor },
  head: { flexDirection: 'row', gap: 14, alignItems: 'center' },
  attendance: { width: AppConstants.ScaledPixel[60], alignItems: 'center', gap: 2 },
  label: { color: AppConstants.headerColor },
  star: { color: look.delete },
  quiet: { color: look.secondaryText },
  submit: { marginHorizontal: 16, marginBottom: 16 },
});
