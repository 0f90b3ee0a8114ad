import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import { DetailColumns } from '@/component/request/DetailColumns';
import { Sections } from '@/component/screen/Sections';
import { formatDate } from '@/core/dates';
import { confirm } from '@/core/messages';
import { formatAmountText } from '@/core/money';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';

import { expenseTypes } from '../expenseTypes';
import { ExpenseTypeIcon } from '../ExpenseTypeIcon';
import type { ExpenseSummaryItem } from '../types';

interface ExpenseListProps {
  items: ExpenseSummaryItem[];
  onEdit: (item: ExpenseSummaryItem) => void;
  onDelete: (item: ExpenseSummaryItem) => void;
}

const shownDay = (day: string) => formatDate(day, 'DD-MMM-YYYY', 'written');

/** The items of the claim that is being written. */
export function ExpenseList({ items, onEdit, onDelete }: ExpenseListProps) {
  const { ExpenseFromDate, ExpenseTillDate } = useStore(getTNEConfig);
  const remove = async (item: ExpenseSummaryItem) => {
    if (await confirm('Confirm?', '\nDo you want to delete the selected expense?')) onDelete(item);
  };
  if (!items.length) return <Text kind="small">No records to display</Text>;
  return (
    <Sections
      sections={items.map((item) => {
        const requested = `${item.ReqCurrencyCodeText} ${formatAmountText(item.amountRequested)}`;
        return {
          key: item.expenseSummaryId,
          title: item.ExpenseTypeText,
          line: requested,
          left: expenseTypes[item.ExpenseTypeId] && <ExpenseTypeIcon type={item.ExpenseTypeId} />,
          hasFault: item.isMaxLimitExceed,
          render: () => (
            <>
              <DetailColumns
                items={[
                  ExpenseFromDate.Visible && ['Expense From Date', shownDay(item.ExpenseFromDate)],
                  ExpenseTillDate.Visible && ['Expense Till Date', shownDay(item.ExpenseTillDate)],
                  ['Amount Spent Date', shownDay(item.BillDate)],
                  ['Spent Mode', item.PaymentModeText],
                  ['Amount Spent', `${item.TxnCurrencyCodeText} ${formatAmountText(item.amountSpent)}`, 'strong'],
                  ['Amount Requested', requested, 'strong'],
                ]}
              />
              <View style={styles.buttons}>
                <Button
                  small
                  kind="outline"
                  button_title="Edit Expense"
                  onPress={() => onEdit(item)}
                  buttonStyle={styles.button}
                />
                <Button
                  small
                  kind="delete"
                  button_title="Delete Expense"
                  onPress={() => remove(item)}
                  buttonStyle={styles.button}
                />
              </View>
            </>
          ),
        };
      })}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 12 },
  /** Long words stand below each other. */
  button: { flexGrow: 1, minWidth: 130 },
});
