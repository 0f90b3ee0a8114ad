import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { DocumentList } from '@/component/list/DocumentList';
import { CommentBox } from '@/component/request/CommentBox';
import { DecisionBar } from '@/component/request/DecisionBar';
import { DetailColumns, type DetailColumn } from '@/component/request/DetailColumns';
import { AmountInput } from '@/controls/AmountInput';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { downloadFile } from '@/core/files';
import { look } from '@/core/look';
import { formatAmountText, toHundredths } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { Fault } from '@/core/useForm';
import { recordsIn } from '@/core/useList';

import { typeDetails } from '../expenseTypes';
import type { ExpenseItem } from '../types';
import { itemOffersOf, type ItemInput, type OpenedClaim, type Viewer } from './claimRules';
import { linesOf } from './comments';
import type { ItemRow } from './decisions';
import { PaymentFields, StoredPayment, type PaymentChoices } from './PaymentFields';

interface ExpenseItemDetailsProps extends PaymentChoices {
  row: ItemRow;
  opened: OpenedClaim;
  viewer: Viewer;
  /** The words for where the costs go. */
  costCenter: string;
  faultOf: (field: keyof ItemInput) => Fault | undefined;
  onChange: (part: Partial<ItemInput>) => void;
  /** Left out where nothing is to be decided. */
  onDecide?: (decision: 'A' | 'R') => void;
}

const shownDay = (day: string) => formatDate(day, 'DD-MMM-YYYY', 'UTC');
const amountOr = (currency: string, amount: string | number | null) =>
  toHundredths(amount) ? `${currency} ${formatAmountText(amount)}` : '--';

/** One expense of a claim: what it was for, its amounts, and what the user has to fill in. */
export function ExpenseItemDetails(props: ExpenseItemDetailsProps) {
  const { row, opened, viewer, costCenter, faultOf, onChange, onDecide, currencies, modes } = props;
  const { item, input, needsApproved } = row;
  const { rights, config } = viewer;
  const { PaymentDetails: payment } = item;
  const offers = itemOffersOf(item, opened.claim, viewer);
  const { Required: needsComment, MaxLength } = config.ApproverComments.Validations;
  const pastComments = linesOf(item.ApproverComments);

  const { isShowReqCurrency } = config.ApprovedAmount;
  /** Half a row cuts the label. */
  const isLong = useWindowDimensions().width < 360 || isShowReqCurrency;

  const typeApproved = (ApprovedAmount: string) =>
    // Where accounts enters no amount of its own, it pays what is approved.
    onChange({ ApprovedAmount, ...(!config.PaidAmount.isValidation && { PaidAmount: ApprovedAmount }) });

  return (
    <View>
      <DetailColumns
        items={[
          ['Expense Type', item.ExpenseTypeText],
          ...(Number(item.ExpenseTypeId) === 707
            ? projectDetails(item, costCenter, viewer, offers.seesPaymentEarly)
            : typeDetails(item)),
          config.ExpenseFromDate.Visible && ['Expense From Date', shownDay(item.ExpenseFromDate)],
          config.ExpenseTillDate.Visible && ['Expense Till Date', shownDay(item.ExpenseTillDate)],
          !!costCenter && (config.isCostCenter.Visible || offers.seesPaymentEarly) && ['Cost Center', costCenter],
          ['Amount Spent Date', shownDay(payment.BillDate)],
        ]}
      />

      <Text role="heading" kind="name" style={styles.heading}>
        Amount Details
      </Text>
      <DetailColumns
        items={[
          ['Amount Spent', amountSpent(item, opened)],
          ['Spent Mode', payment.PaymentModeText],
          ['Requested Amount', <RequestedAmount key="requested" payment={payment} />],
          offers.changesApproved
            ? [
                '',
                <AmountInput
                  key="approved"
                  label={`Approved Amount${isShowReqCurrency ? `: ${payment.ReqCurrencyCodeText}` : ''}`}
                  keepsCaption
                  mandatory={needsApproved}
                  disabled={!rights.approveAuthority}
                  value={input.ApprovedAmount}
                  onChangeText={typeApproved}
                  fault={faultOf('ApprovedAmount')}
                />,
                isLong ? 'wide' : undefined,
              ]
            : ['Approved Amount', amountOr(payment.ReqCurrencyCodeText, payment.AmountApproved), 'strong'],
        ]}
      />

      {offers.seesPayment && (
        <>
          <Text role="heading" kind="name" style={styles.heading}>
            Paid Amount Details
          </Text>
          {offers.changesPayment ? (
            <PaymentFields {...{ input, faultOf, onChange, currencies, modes }} />
          ) : (
            <StoredPayment payment={payment} />
          )}
        </>
      )}

      <DetailColumns
        isLast={!offers.comment && !onDecide}
        items={[
          ['Notes', item.Comments || '--', 'wide'],
          ['Supporting Documents / Receipts', <Receipts key="receipts" item={item} />, 'wide'],
          pastComments.length > 0 && [
            'Approver Comments',
            <PastComments key="comments" lines={pastComments} />,
            'wide',
          ],
        ]}
      />

      {offers.comment && (
        <View style={styles.below}>
          <CommentBox
            label="Approver Comments"
            mandatory={needsComment}
            placeholder=""
            maxLength={MaxLength}
            value={input.Comments}
            onChangeText={(Comments) => onChange({ Comments })}
            fault={faultOf('Comments')}
          />
        </View>
      )}
      {onDecide && (
        <View style={styles.below}>
          <DecisionBar titles={['Reject', 'Approve']} onDecide={(isApproval) => onDecide(isApproval ? 'A' : 'R')} />
        </View>
      )}
    </View>
  );
}

/** What colleagues have spent on their parts of a divided claim is nobody else's business. */
function amountSpent({ PaymentDetails: payment }: ExpenseItem, { claim, kind }: OpenedClaim) {
  const { AmountTransaction, TxnCurrencyCodeText, PaymentModeText } = payment;
  if (!toHundredths(AmountTransaction)) return '--';
  const isOthers = kind === '3' && !sameId(claim.SubmittedFor, claim.CreatedBy);
  return `${TxnCurrencyCodeText} ${formatAmountText(isOthers ? 0 : AmountTransaction)} (${PaymentModeText})`;
}

/** The firm says which of these it has and calls them by its own names. Those that it lets others change look so. */
function projectDetails(
  item: ExpenseItem,
  costCenter: string,
  { config }: Viewer,
  seesPaymentEarly: boolean,
): (DetailColumn | false)[] {
  const { ProjectNameId, ProjectNumber, CostCenter } = config;
  const parts = [
    [ProjectNameId, item.ProjectNameIdText, seesPaymentEarly],
    [ProjectNumber, item.ProjectNumber],
    [CostCenter, costCenter],
  ] as const;
  return parts.map(([{ Label, Visible, isEditable, Validations }, value, isField = false]) => {
    const text = String(value ?? '');
    if (!isEditable && !isField) return Visible && [Label, text || '--'];
    return (
      Visible && [
        '',
        <Field key={Label} label={Label} mandatory={Validations.Required} value={text} disabled />,
        'wide',
      ]
    );
  });
}

function RequestedAmount({ payment }: { payment: ExpenseItem['PaymentDetails'] }) {
  const { ReqCurrencyCodeText, ConvertedAmount, isMaxLimitExceed } = payment;
  return (
    <>
      <Text kind="title" style={isMaxLimitExceed && styles.tooMuch}>
        {amountOr(ReqCurrencyCodeText, ConvertedAmount)}
      </Text>
      {isMaxLimitExceed && (
        <Text kind="caption" style={styles.tooMuch}>
          Requested Amount is exceeding Company Policy
        </Text>
      )}
    </>
  );
}

function Receipts({ item }: { item: ExpenseItem }) {
  const receipts = recordsIn(item.DocumentList);
  if (!receipts.length) return <Text kind="small">No documents to display</Text>;
  return (
    <DocumentList
      items={receipts}
      keyExtractor={({ DocumentId }) => DocumentId}
      valueExtractor={({ FileName }) => FileName}
      onPress={(document) => downloadFile('TravelAndExpenseURL', document)}
      canDownload
    />
  );
}

/** A line for each approver: the name, then what was said. */
const PastComments = ({ lines }: { lines: string[] }) =>
  lines.map((line, index) => {
    const [name, ...said] = line.split(':');
    return (
      <Text key={index} kind="small">
        <Text style={styles.approver}>{`${name.trim()} : `}</Text>
        {said.join(':').trim()}
      </Text>
    );
  });

const styles = StyleSheet.create({
  heading: { fontFamily: AppConstants.boldFont, marginTop: 16, marginBottom: 4 },
  below: { marginTop: 12 },
  tooMuch: { color: look.delete },
  approver: { fontFamily: AppConstants.mediumFont },
});
