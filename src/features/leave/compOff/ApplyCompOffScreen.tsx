import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Checkbox } from '@/component/basic/Checkbox';
import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { Hint } from '@/component/screen/Walkthrough';
import AppConstants from '@/core/AppConstants';
import { readDate } from '@/core/dates';
import { trimHTML } from '@/core/messages';
import type { ServiceResult } from '@/core/types';
import { useForm } from '@/core/useForm';
import { useList } from '@/core/useList';
import { useToday } from '@/core/useToday';
import { DateField } from '@/controls/DateField';

import { ApplyForm, type ApplyScreenProps } from '../ApplyForm';
import { attendanceChecks, claimChecks, daysClaimed, type CompOffClaim } from './claim';
import { claimLookup } from './claimLookup';
import { GetCompOffDayAttendance, GetValidatedLeaveTypes, insertCompOffRequestByEmployee } from './services';

const { CopilotInstructions } = AppConstants;

const unseen = { isQuiet: true, isUnseen: true };

const emptyClaim: CompOffClaim = { day: '', isHalfDay: false, reason: '' };

/** Where an employee claims a day off for one that was worked although it was free. */
export function ApplyCompOffScreen(screen: ApplyScreenProps) {
  const { form: claim, reset, passes, text, value, tick } = useForm(emptyClaim);
  const yesterday = readDate(useToday(), 'written').subtract(1, 'day');

  const settings = useList(GetValidatedLeaveTypes, unseen);
  const lookUpDay = () => GetCompOffDayAttendance(claim.day);
  const attendance = useList(async () => (claim.day ? lookUpDay() : []), {
    of: claim.day,
    onFocus: true, // it may have been corrected
    ...unseen,
  });

  const send: ComponentProps<typeof ApplyForm>['send'] = async (once) => {
    const [setting] = await rowsOf(settings, GetValidatedLeaveTypes);
    if (setting?.ValidateCompOff === undefined) return false; // the firm has no comp-off
    if (!passes(claimChecks)) return false;
    if (setting.ValidateCompOff) {
      const [worked] = await rowsOf(attendance, lookUpDay);
      if (!passes((form) => attendanceChecks(form, worked))) return false;
    }
    return once(() => insertCompOffRequestByEmployee(claim));
  };

  return (
    <ApplyForm
      {...screen}
      title="Request Comp-Off"
      send={send}
      lookup={claimLookup}
      form={claim}
      onReset={reset}
      clean={(message, isRefusal) => (isRefusal ? message : trimHTML(message))}
    >
      <Hint order={1} text={CopilotInstructions.selectCompOffDate}>
        <DateField
          label="Worked on date"
          placeholder="DD-MMM-YYYY"
          {...value('day')}
          max={yesterday}
          start={yesterday}
        />
      </Hint>
      <View style={styles.facts}>
        <Text style={styles.fact}>Number of Days: {daysClaimed(claim)}</Text>
        <Text style={styles.fact}>Attendance Duration: {attendance.rows[0]?.ActualWorkedHrs || '00:00'}</Text>
      </View>
      <Hint order={3} text={CopilotInstructions.selectCompOffReason}>
        <Field label="Enter Comp-Off Reason" {...text('reason')} autoCorrect={false} />
      </Hint>
      <Checkbox label="Is Half Day" {...tick('isHalfDay')} />
    </ApplyForm>
  );
}

/** What was loaded with the form; asked for again when that failed. */
async function rowsOf<Row>(list: ReturnType<typeof useList<Row>>, load: () => Promise<ServiceResult<Row[]>>) {
  return list.isLoading || list.failure ? ((await load()).payload ?? []) : list.rows;
}

const styles = StyleSheet.create({
  facts: { paddingVertical: 4, gap: 4 },
  fact: { fontSize: AppConstants.infoSize, lineHeight: AppConstants.ScaledPixel[18] },
});
