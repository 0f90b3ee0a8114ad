import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { DetailColumns } from '@/component/request/DetailColumns';
import { Screen } from '@/component/screen/Screen';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { formatAmountText } from '@/core/money';
import type { Given } from '@/core/routes';
import { useList } from '@/core/useList';

import { GetPreviousExpenseRequest } from '../services';

const shownDay = (day: string | null | undefined) => formatDate(day, 'DD MMM YYYY', 'written');

/** The journey that a claim belongs to, and what else was claimed for it. */
export function AssociatedExpenseScreen({ route }: Given<'ASSOCITED_EXPENSE'>) {
  const travel = route.params?.selectedAssociatedTravelData ?? {};
  const requests = useList(() => GetPreviousExpenseRequest(travel.TravelRequestId ?? 0));
  const [isOpen, setOpen] = useState(false);
  const advance = travel.AdvancePaidList?.[0];
  return (
    <Screen header_title="Travel Details">
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <DetailColumns
            isLast
            items={[
              ['Travel Type', travel.TravelType],
              ['Travel Purpose', travel.TravelPurpose],
              ['Travel From', shownDay(travel.TravelFromDate)],
              ['Travel To', shownDay(travel.TravelToDate)],
              [
                'Advance Paid',
                <View key="advance" style={styles.advance}>
                  <Text kind="name">{advance ? 'Yes' : 'No'}</Text>
                  {advance && (
                    <IconButton
                      icon="money"
                      label="Advance Paid"
                      color={AppConstants.buttonColor}
                      onPress={() => setOpen(true)}
                      style={styles.money}
                    />
                  )}
                </View>,
              ],
            ]}
          />
        </View>
        <Text role="heading" kind="title">
          Associated Expense Requests
        </Text>
        {requests.rows.length ? (
          <Sections
            sections={requests.rows.map((row, index) => ({
              key: index,
              title: row.CustomExpenseId,
              line: row.ExpenseType, // a claim has a row for each of its items
              render: () => (
                <DetailColumns
                  isLast
                  items={[
                    ['Expense Date', shownDay(row.ExpenseFromDate)],
                    ['Expense Type', row.ExpenseType],
                    ['Requested Amount', row.RequestedAmount, 'strong'],
                    ['Approved Amount', row.AmountApproved, 'strong'],
                    ['Status', row.ExpenseStatus],
                  ]}
                />
              ),
            }))}
          />
        ) : (
          <EmptyList list={requests} text="No records to display" />
        )}
      </ScrollView>
      {advance && (
        <PopupFrame visible={isOpen} onClose={() => setOpen(false)} title="Advance Paid" closesOutside>
          <Text kind="title" style={styles.sum}>{`${advance.Currency} ${formatAmountText(advance.AmountPaid)}`}</Text>
        </PopupFrame>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 16, gap: 12 },
  card: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 12, backgroundColor: AppConstants.whiteColor },
  advance: { flexDirection: 'row', alignItems: 'center' },
  money: { marginVertical: -12 },
  sum: { padding: 16 },
});
