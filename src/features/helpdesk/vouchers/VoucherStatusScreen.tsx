import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { DetailColumns } from '@/component/request/DetailColumns';
import { shownDay } from '@/component/request/requestDetails';
import { Screen } from '@/component/screen/Screen';
import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useList } from '@/core/useList';

import { AmountChoice } from './AmountChoice';
import { GetVoucherStatusList, PostUpdateVoucher } from './services';
import type { AppliedVoucher } from './types';
import { VoucherHead } from './VoucherHead';
import { actionsOf, amountsOf, cancelled, choiceOf } from './vouchers';

/** What the employee has applied for, to change, cancel and apply for again. */
export function VoucherStatusScreen() {
  const vouchers = useList(GetVoucherStatusList);
  const change = useChange(vouchers);
  const [amounts, setAmounts] = useState<Record<string, string | undefined>>({});
  const [edited, setEdited] = useState<AppliedVoucher>();
  const pick = ({ EmployeeVoucherId }: AppliedVoucher, amount: string | undefined) =>
    setAmounts((last) => ({ ...last, [EmployeeVoucherId]: amount }));

  const [update, isBusy] = useAction(async (voucher: AppliedVoucher, amount: number | string, status: string) => {
    const isIt = ({ EmployeeVoucherId }: AppliedVoucher) => sameId(EmployeeVoucherId, voucher.EmployeeVoucherId);
    await change(PostUpdateVoucher(voucher.EmployeeVoucherId, amount, status), {
      done: `${voucher.VoucherTypeName} ${status === cancelled ? 'cancelled' : 'edited'} successfully.`,
      isDone: (now) =>
        now.some((one) => isIt(one) && one.RequestStatus === status && Number(one.VoucherAmount) === Number(amount)),
    });
  });

  const press = (voucher: AppliedVoucher, action: string) => {
    if (action !== 'Cancel') return setEdited(voucher);
    pick(voucher, choiceOf(voucher, voucher.VoucherAmount));
    return update(voucher, voucher.VoucherAmount, cancelled);
  };
  const apply = (voucher: AppliedVoucher) => {
    const amount = choiceOf(voucher, amounts[voucher.EmployeeVoucherId]); // it may not be on offer any more
    setEdited(undefined);
    if (!amount) return showFlashMessage('Please select the amount!');
    return update(voucher, amount, 'Applied');
  };

  const renderContent = (voucher: AppliedVoucher) => (
    <View style={styles.content}>
      <DashedLine />
      <DetailColumns
        isLast
        items={[
          ['Initiated Date', shownDay(voucher.InitiatedDate)],
          ['Voucher Type', voucher.VoucherTypeName],
          ['Voucher Name', voucher.VoucherName],
          ['Availing Month & Year', voucher.YearMonth],
          ['Active From Date', shownDay(voucher.ActiveFromDate)],
          ['Active Till Date', shownDay(voucher.ActiveToDate)],
          ['Voucher Amount', voucher.VoucherAmount, 'strong'],
          ['Voucher Status', voucher.RequestStatus, 'strong'],
        ]}
      />
      <View style={styles.buttons}>
        {actionsOf(voucher).map((action) => (
          <Button
            key={action}
            kind={action === 'Cancel' ? 'outline' : 'filled'}
            button_title={action}
            disabled={isBusy}
            onPress={() => press(voucher, action)}
            buttonStyle={styles.button}
          />
        ))}
      </View>
    </View>
  );

  return (
    <Screen header_title="Voucher Status">
      <SearchableAccordionList
        list={vouchers}
        keyword="EmployeeVoucherId"
        renderHeader={(voucher, _, isOpen) => (
          <VoucherHead
            name={voucher.VoucherTypeName}
            line={`From ${shownDay(voucher.ActiveFromDate)} To ${shownDay(voucher.ActiveToDate)}`}
            isOpen={isOpen}
          />
        )}
        renderContent={renderContent}
      />
      {edited && amountsOf(edited).length > 0 && (
        <PopupFrame label={edited.VoucherName} onClose={() => setEdited(undefined)} style={styles.popup}>
          <Text role="heading" kind="title">
            {edited.VoucherName}
          </Text>
          <Text kind="value">Please select the amount to apply again.</Text>
          <View style={styles.amount}>
            <AmountChoice
              voucher={edited}
              value={amounts[edited.EmployeeVoucherId]}
              onChange={(amount) => pick(edited, amount)}
            />
          </View>
          <View style={styles.buttons}>
            <Button
              small
              kind="outline"
              button_title="Cancel"
              onPress={() => setEdited(undefined)}
              buttonStyle={styles.button}
            />
            <Button small button_title="Apply" onPress={() => apply(edited)} buttonStyle={styles.button} />
          </View>
        </PopupFrame>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 12, paddingBottom: 12 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  popup: { maxWidth: 326, padding: 16, gap: 6 },
  amount: { paddingVertical: 10 },
});
