import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { Screen } from '@/component/screen/Screen';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { isAccepted, isUncertain, messageOf, wasNotSent } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { recordsIn, useList } from '@/core/useList';

import type { ApplyScreenProps } from '../ApplyForm';
import { getOptionalHolidayList, getOptionalHolidayYear, sendHolidayRequest } from './services';
import type { HolidayYear, OptionalHolidayItem } from './types';

/** The holidays of which an employee may take some; each is applied for with one press. */
export function ApplyHolidayScreen({ headerVisible = true }: ApplyScreenProps) {
  const years = useList(getOptionalHolidayYear, { onFocus: true }); // the tab may stay open into the next one
  const [chosen, choose] = useState<HolidayYear>();
  const year = chosen ?? years.rows[0];
  const holidays = useList(year ? () => getOptionalHolidayList(year.HolidayYear) : null, {
    after: years,
    of: year?.HolidayYear,
    onFocus: true, // one may have been pulled back
    clearOnFailure: true,
  });

  const [apply, isApplying] = useAction(async ({ HolidayId, Holidaydate, NoOfDaysAllowed }: OptionalHolidayItem) => {
    const result = await sendHolidayRequest(HolidayId, Holidaydate, NoOfDaysAllowed).catch((failure) => failure);
    const hasArrived = async () =>
      recordsIn((await getOptionalHolidayList(year?.HolidayYear ?? '')).payload).some(
        (one) => sameId(one.HolidayId, HolidayId) && one.HolidayStatus === 'A',
      );
    if (isAccepted(result)) showFlashMessage(messageOf(result, ''));
    else if (isUncertain(result) && (await hasArrived().catch(() => false))) {
      showFlashMessage('This has been applied for already.');
    } else showFlashMessage(messageOf(result));
    if (!wasNotSent(result)) holidays.reloadAfterChange();
  });

  const holidayRow = (holiday: OptionalHolidayItem, index: number) => (
    <View key={holiday.HolidayId}>
      {index > 0 && <DashedLine />}
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text style={styles.name}>{holiday.HolidayName}</Text>
          <Text style={styles.date}>{formatDate(holiday.Holidaydate, 'dddd, DD-MMM-YYYY', 'device')}</Text>
        </View>
        <ApplyButton
          status={holiday.HolidayStatus}
          disabled={isApplying || holidays.isRefreshing}
          onPress={() => apply(holiday)}
        />
      </View>
    </View>
  );

  return (
    <Screen
      header_title={headerVisible ? 'Holiday' : undefined}
      rightIcon="history"
      onPressRight={() => RootNavigation.navigate(Routes.HolidayStatus)}
    >
      <AnchoredDropdown
        options={years.rows}
        selected={year}
        defaultText="Select Year"
        rowKeyExtractor={({ HolidayYear }) => String(HolidayYear)}
        rowValueExtractor={({ HolidayYear }) => String(HolidayYear)}
        onSelectItem={(one) => {
          choose(one);
          holidays.reload();
        }}
        style={styles.year}
      />
      {holidays.rows.length > 0 ? (
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.card}>{holidays.rows.map(holidayRow)}</View>
        </ScrollView>
      ) : (
        <EmptyList text={year ? undefined : 'Please select year to display optional holidays'} list={holidays} />
      )}
    </Screen>
  );
}

interface ApplyButtonProps {
  status: string;
  disabled: boolean;
  onPress: () => void;
}

/** What can be done about a holiday. */
function ApplyButton({ status, ...rest }: ApplyButtonProps) {
  if (status === 'A') return <Text style={styles.applied}>Applied</Text>;
  if (status === 'N' || status === 'D') {
    return (
      <View role="button" aria-disabled style={[styles.button, styles.closed]}>
        <Text style={styles.closedTitle}>APPLY</Text>
      </View>
    );
  }
  return <Button small button_title="APPLY" buttonStyle={styles.button} {...rest} />;
}

const styles = StyleSheet.create({
  year: { margin: 16, marginTop: 12, marginBottom: 12 },
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  card: {
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  row: {
    minHeight: AppConstants.ScaledHeight[64],
    paddingVertical: 9,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  texts: { flex: 1, gap: 2 },
  name: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[20],
  },
  date: { fontSize: AppConstants.infoSize, lineHeight: AppConstants.ScaledPixel[18], color: look.secondaryText },
  button: {
    width: AppConstants.ScaledWidth[88],
    height: AppConstants.ScaledHeight[44],
    borderRadius: 7,
    alignItems: 'center',
    justifyContent: 'center',
  },
  applied: {
    width: AppConstants.ScaledWidth[88],
    textAlign: 'center',
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.blackColor,
  },
  /** A colour that means "not open". */
  closed: { backgroundColor: 'rgba(59, 189, 177, 0.5)' },
  closedTitle: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.inputSize },
});
