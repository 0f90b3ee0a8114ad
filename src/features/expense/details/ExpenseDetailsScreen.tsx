import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { CardSection } from '@/component/basic/CardSection';
import { RecordView } from '@/component/list/RecordView';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { Sections } from '@/component/screen/Sections';
import { useTextPopup } from '@/controls/useTextPopup';
import { getBuLabel } from '@/core/access';
import { formatAmountText, total } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import { recordsIn, useList } from '@/core/useList';
import { useRecord, type CheckedRecord } from '@/core/useRecord';
import { GetCurrency, GetPaymentModes } from '@/features/travel/services';

import { ExpenseTypeIcon } from '../ExpenseTypeIcon';
import { expenseTypes } from '../expenseTypes';
import { GetExpenseDetails, GetProjectCodes } from '../services';
import { SummaryHeading } from '../SummaryHeading';
import {
  isOpenForDecision,
  itemOffersOf,
  keyOf,
  markOf,
  offersOf,
  openedClaim,
  rightsOf,
  type OpenedClaim,
  type Viewer,
} from './claimRules';
import { DecisionMark } from './DecisionMark';
import { ExpenseItemDetails } from './ExpenseItemDetails';
import { useClaimActions } from './useClaimActions';

/** One claim, and what the people who handle it can do with it. */
export function ExpenseDetailsScreen({ route }: Given<'EXPENSE_DETAILS'>) {
  const { ExpenseId } = route.params.itemDetails;
  const navigation = useNavigation();
  const load = async () => {
    const { payload } = await accepted(GetExpenseDetails(ExpenseId));
    const found = openedClaim(recordsIn(payload), ExpenseId);
    if (!found && navigation.isFocused()) RootNavigation.goBack();
    return found;
  };
  /** Rises when what was typed no longer counts, nor the claim as it was then. */
  const [round, setRound] = useState(0);
  const forget = () => setRound((last) => last + 1);
  const opened = useRecord(load, { onFocus: true, of: round });
  const [rights] = useState(rightsOf);
  const viewer: Viewer = {
    rights,
    config: useStore(getTNEConfig),
    userId: useStore((state) => state.userInfo?.EmployeeID ?? ''),
  };

  const { record } = opened;
  const edit = ({ claim, kind }: OpenedClaim) =>
    RootNavigation.navigate(Routes.CreateExpense, {
      ExpenseId: claim.ExpenseId,
      OnBehalfOfId: kind,
      expenseDetails: claim,
      of: claim.ExpenseId,
      callBack: forget,
    });

  return (
    <Screen
      header_title="Expense Details"
      rightIcon={record && offersOf(record, viewer).edit ? 'edit' : undefined}
      onPressRight={() => record && edit(record)}
    >
      <RecordView of={opened}>
        {(found) => (
          <ExpenseRequest
            // Once it is decided, by whomever, what was typed for that is of no use.
            key={`${round} ${offersOf(found, viewer).decide}`}
            opened={found}
            shown={opened}
            viewer={viewer}
            startAnew={forget}
          />
        )}
      </RecordView>
    </Screen>
  );
}

interface ExpenseRequestProps {
  opened: OpenedClaim;
  shown: CheckedRecord<OpenedClaim>;
  viewer: Viewer;
  startAnew: () => void;
}

function ExpenseRequest({ opened: given, shown, viewer, startAnew }: ExpenseRequestProps) {
  const { config } = viewer;
  const unit = useStore(getBuLabel);
  /** The firm may take a while to say so itself. */
  const [isAcknowledged, setAcknowledged] = useState(false);
  const claim = { ...given.claim, IsAcknowledged: given.claim.IsAcknowledged || isAcknowledged };
  const opened = { ...given, claim };
  const offers = offersOf(opened, viewer);

  const [open, setOpen] = useState<readonly (string | number)[]>([]);
  const [askText, textPopup] = useTextPopup();
  const { rows, faultOf, change, isBusy, ...act } = useClaimActions({
    claim,
    viewer,
    offers,
    show: setOpen,
    shown,
    startAnew,
    onAcknowledged: () => setAcknowledged(true),
  });
  const isUndecided = ({ item, input }: (typeof rows)[number]) =>
    offers.decide && !input.ApproveRejectFlag && isOpenForDecision(item, config);

  const isPaying = rows.some(({ item }) => {
    const { seesPayment, changesPayment } = itemOffersOf(item, claim, viewer);
    return seesPayment && changesPayment;
  });
  const currencies = useList(isPaying ? GetCurrency : null);
  const modes = useList(isPaying ? GetPaymentModes : null);
  const { Visible, showProjectCodes } = config.isCostCenter;
  const projects = useList(Visible && showProjectCodes ? GetProjectCodes : null, { isQuiet: true });
  const costCenterOf = (id: string | number) =>
    projects.rows.find(({ LookupId }) => sameId(LookupId, id))?.ProjectCode ?? String(id ?? '');

  const sum = total(rows.map(({ item }) => item.PaymentDetails.ConvertedAmount));
  return (
    <>
      <KeyboardScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <CardSection style={styles.card}>
          <DetailColumns
            isLast
            items={[
              ['Request Id', claim.CustomExpenseId, 'strong'],
              !!given.partIds && ["Split With Expense Request Id's", given.partIds],
              ['Status', claim.RequestStatus, 'strong'],
              ['Name', claim.EmployeeName],
              config.EmployeeID.isVisible && ['Employee ID', claim.EmploymentNumber],
              ['Designation', claim.EmpDesignation],
              [unit, claim.DeptName],
              ['Request Type', claim.IsAdvanceRequest ? 'Advance' : 'Reimbursement'],
              ['Purpose', claim.Purpose || '--'],
              ['Associated Travel Requests (If any)', claim.CustomTravelRequestId || 'None', 'wide'],
            ]}
          />
        </CardSection>

        <SummaryHeading
          sum={rows.length ? `${rows[0].item.PaymentDetails.ReqCurrencyCodeText} ${formatAmountText(sum)}` : ''}
        />
        <Sections
          open={open}
          onChange={setOpen}
          sections={rows.map((row) => {
            const { item, input } = row;
            const { ReqCurrencyCodeText, ConvertedAmount, isMaxLimitExceed } = item.PaymentDetails;
            return {
              key: keyOf(item),
              title: item.ExpenseTypeText,
              line: `${ReqCurrencyCodeText} ${formatAmountText(ConvertedAmount)}`,
              left: expenseTypes[item.ExpenseTypeId] && <ExpenseTypeIcon type={item.ExpenseTypeId} />,
              right: (
                <DecisionMark
                  mark={markOf(item, input.ApproveRejectFlag, claim)}
                  hasReceipts={recordsIn(item.DocumentList).length > 0}
                />
              ),
              hasFault: isMaxLimitExceed,
              render: () => (
                <ExpenseItemDetails
                  {...{ row, opened, viewer, currencies, modes }}
                  costCenter={costCenterOf(item.CostCenter)}
                  faultOf={(field) => faultOf(keyOf(item), field)}
                  onChange={(part) => change(item, part)}
                  onDecide={isUndecided(row) ? (decision) => act.approveReject(row, decision) : undefined}
                />
              ),
            };
          })}
        />

        {offers.decide && (
          <View style={styles.buttons}>
            <Button
              kind="outline"
              button_title="Reset"
              disabled={isBusy}
              onPress={act.reset}
              buttonStyle={styles.button}
            />
            <Button
              kind={rows.some(isUndecided) ? 'outline' : 'filled'}
              button_title="Submit"
              disabled={isBusy}
              onPress={act.submitRequest}
              buttonStyle={styles.button}
            />
          </View>
        )}
        {offers.acknowledge && (
          <Button button_title={config.ShowAcknowledgeBtn.Label} disabled={isBusy} onPress={act.acknowledgeRequest} />
        )}
        {offers.pay && (
          <Button button_title={config.ShowAmountPaidBtn.Label} disabled={isBusy} onPress={act.markAmountPaid} />
        )}
        {offers.cancel && (
          <Button
            kind="outline"
            button_title={config.CancelExpenseReqBtn.Label}
            onPress={() =>
              askText({
                title: 'Enter Cancellation Details',
                placeholder: 'Enter Cancellation Reason',
                missing: 'Please enter cancellation reason',
                takesBlanks: true,
                send: act.cancelRequest,
              })
            }
          />
        )}
      </KeyboardScroll>
      {textPopup}
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 12, gap: 12 },
  card: { paddingVertical: 8, paddingHorizontal: 12, borderRadius: 12 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
