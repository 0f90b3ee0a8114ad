import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { RecordView } from '@/component/list/RecordView';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { SideChoice } from '@/controls/SideChoice';
import { getBuLabel } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { log } from '@/core/log';
import { confirm, showFlashMessage, whileBusy } from '@/core/messages';
import { formatAmountText, total } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { useAsOpened } from '@/core/sending/useAsOpened';
import { useNote, useSending } from '@/core/sending/useSending';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Id, UserInfo } from '@/core/types';
import { useForm } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useRecord } from '@/core/useRecord';

import { GetApprovedTravelRequestDetails, GetEmployeeDetails, GetExpenseDetails } from '../services';
import { SummaryHeading } from '../SummaryHeading';
import type { ExpenseItem, ExpenseRequestView, ExpenseSummaryItem, Receipt } from '../types';
import {
  askedIn,
  claimantFrom,
  claimantOf,
  claimChecks,
  claimToChange,
  emptyClaim,
  isDividedHere,
  noItems,
  type Claimant,
  type ClaimForm,
} from './claimForm';
import { ExpenseList } from './ExpenseList';
import { loadTeam } from './loadTeam';
import { OnBehalf } from './OnBehalf';
import { loadClaim } from './newClaim';
import { createPosting } from './posting';
import { rowsOf } from './splitRows';
import { markOf } from './storedPart';

type Params = Given<'CREATE_EXPENSE'>['route']['params'];

interface Opened {
  self: Claimant;
  claim?: ExpenseRequestView;
  records: ExpenseRequestView[];
  /** Whose limits hold for a claim that is changed. */
  gradeId: number;
}

/** Claims what work has cost, or changes a claim. */
export function CreateExpenseScreen({ route }: Given<'CREATE_EXPENSE'>) {
  const [user] = useState(getUserInfo); // what is typed outlives the session
  const opened = useRecord(user && (() => open(user, Number(route.params?.ExpenseId) || 0)));
  return (
    <Screen header_title="Expense Details">
      <RecordView of={opened}>
        {(found) => user && <ClaimView {...found} user={user} params={route.params} />}
      </RecordView>
    </Screen>
  );
}

/** Empty when there is no such claim: an empty form would be saved over it. */
async function open(user: UserInfo, id: number): Promise<Opened[]> {
  const [self, details] = await Promise.all([loadSelf(user), id ? GetExpenseDetails(id) : null]);
  if (!details) return [{ self, records: [], gradeId: self.GradeId }];
  const records = recordsIn(details.payload);
  const claim = records.find(({ ExpenseId }) => sameId(ExpenseId, id)) ?? records[0];
  return claim ? [{ self, claim, records, gradeId: await gradeOf(claim, self) }] : [];
}

/** Of the receipts only the new ones: one that is deleted in the form is gone at once. */
function writtenIn(claim: ExpenseRequestView, opened: ExpenseRequestView) {
  const known = recordsIn(opened.ExpenseTypeList).flatMap((item) => recordsIn(item.DocumentList));
  const isNew = ({ DocumentId }: Receipt) => !known.some((one) => sameId(one.DocumentId, DocumentId));
  const withNew = (item: ExpenseItem) => ({ ...item, DocumentList: recordsIn(item.DocumentList).filter(isNew) });
  return askedIn({ ...claim, ExpenseTypeList: recordsIn(claim.ExpenseTypeList).map(withNew) });
}

/** The user's own where that of a colleague can't be had. */
async function gradeOf({ SubmittedFor }: ExpenseRequestView, self: Claimant) {
  if (sameId(SubmittedFor, self.EmployeeId)) return self.GradeId;
  const team = await loadTeam().catch(() => undefined);
  return recordsIn(team?.payload).find(({ EmployeeId }) => sameId(EmployeeId, SubmittedFor))?.GradeId ?? self.GradeId;
}

async function loadSelf(user: UserInfo): Promise<Claimant> {
  try {
    const { payload } = await GetEmployeeDetails('E', -1);
    return payload.find(Boolean) ?? claimantFrom(user);
  } catch (failure) {
    log('The employee record was not loaded', failure);
    return claimantFrom(user);
  }
}

function ClaimView({ user, self, claim, records, gradeId, params }: Opened & { user: UserInfo; params: Params }) {
  const config = useStore(getTNEConfig);
  const unit = useStore(getBuLabel);
  const journeys = useList(GetApprovedTravelRequestDetails);
  const navigation = useNavigation();
  const [start, setStart] = useState(() => (claim ? claimToChange(claim, records) : emptyClaim));
  const claimForm = useForm<ClaimForm>(start);
  const { form, change, passes, reset, text, value } = claimForm;
  const [posting, showPosting, startAnew] = useSending(claim ? null : 'posting', () =>
    createPosting({ userId: user.EmployeeID, claim, records, start }),
  );
  useNote(posting.note, form);

  const claimant = claim ? claimantOf(claim, gradeId) : (form.onBehalf === 'T' && form.member) || self;
  const rows = form.onBehalf === 'SW' ? rowsOf(form.split, self) : null;
  const wasSubmitted = Number(claim?.IsSubmitted) === 1;
  const kind = params?.OnBehalfOfId;

  const openItem = (expense?: ExpenseSummaryItem) =>
    RootNavigation.navigate(Routes.AddExpense, {
      of: [claim?.ExpenseId, expense && markOf(expense)],
      ...(expense && { expense, onBehalfOfId: kind, status: claim?.RequestStatus }),
      isAdvance: form.isAdvanceRequest,
      arrSummary: form.items,
      gradeId: claimant.GradeId,
      buName: claim ? claimant.BUName : self.BUName,
      callBack: (item) => change((now) => ({ items: withItem(now.items, item) })),
      onDocumentDeleted: (documentId) => change((now) => ({ items: withoutReceipt(now.items, documentId) })),
    });
  const addItem = () => {
    if (config.Purpose.isMandatory && !form.purpose) return showFlashMessage('Please enter parent Expense Type');
    openItem();
  };
  const chooseKind = (isAdvanceRequest: boolean) => {
    const isBound =
      config.MultipleWorkFlow.isMultipleWorkFlow && [707, 708].includes(Number(form.items[0]?.ExpenseTypeId));
    if (isAdvanceRequest && isBound) return showFlashMessage('Request Type can not be change.');
    change({ isAdvanceRequest });
  };

  const isAsOpened = useAsOpened(claim, claimForm.isTyped, ({ ExpenseId }) => loadClaim(ExpenseId), writtenIn);
  const [post] = useAction(async (isSubmitted: 0 | 1) => {
    if (!passes(claimChecks(rows, user.EmployeeID))) {
      if (!form.items.length) showFlashMessage(noItems); // also after a fault of the shares
      return;
    }
    const isFirst = isSubmitted && !wasSubmitted;
    void posting.note(); // another device may have sent the same by now
    if (isFirst && !(await confirm('Confirm?', '\nAre you sure you want to submit this request?'))) return;
    if (!(await isAsOpened())) return;
    await showPosting();
    // It shows how far it has come, also after a failure.
    await whileBusy(() => posting.post({ form, claimant, rows, isSubmitted })).finally(showPosting);
    const isHandedIn = isFirst || (isSubmitted && rows); // a missing part was, if not the user's own
    showFlashMessage(`Expense Request has been ${isHandedIn ? 'submitted' : 'saved'} successfully.`);
    params?.callBack?.();
    if (claim) setStart(form); // as it is stored now
    reset();
    if (!claim) startAnew(); // the next one that is written here is another claim
    if (navigation.isFocused()) RootNavigation.goBack(); // the user may have gone on
  });

  const currency = form.items[0]?.ReqCurrencyCodeText;
  const sum = formatAmountText(total(form.items.map(({ amountRequested }) => amountRequested)));
  const requests = journeys.rows.filter(
    ({ CustomTravelReqId }) => CustomTravelReqId && Number(CustomTravelReqId) !== 0,
  );
  /** As the list has it, with its days and advances; a stored claim tells only its number. */
  const journey =
    form.travelRequest &&
    (requests.find(({ TravelRequestId }) => sameId(TravelRequestId, form.travelRequest!.TravelRequestId)) ??
      form.travelRequest);
  return (
    <KeyboardScroll contentContainerStyle={styles.content}>
      <View style={styles.fields}>
        <DetailColumns
          items={[
            ['Name', claimant.FullName],
            config.EmployeeID.isVisible && ['Employee ID', claimant.EmploymentNumber],
            ['Designation', claimant.Designation],
            [unit, claimant.BUName],
          ]}
        />
        {(!claim || isDividedHere(claim, records)) && (
          <OnBehalf claim={claimForm} self={self} isLocked={!!claim} onRowsChange={posting.leave} />
        )}
        {config.isAdvanceRequest.Visible && (
          <SideChoice
            label={config.isAdvanceRequest.Label}
            labelAbove
            options={[
              [false, 'Reimbursement'],
              [true, 'Advance'],
            ]}
            value={form.isAdvanceRequest}
            onChange={chooseKind}
          />
        )}
        <Field
          label={config.Purpose.Label}
          mandatory={config.Purpose.isMandatory}
          autoCorrect={false}
          autoCapitalize="none"
          {...text('purpose')}
        />
        <AnchoredDropdown
          heading="Associated Travel Requests (If any)"
          defaultText="Select Travel Request"
          options={requests}
          onPressEmpty={journeys.failure && journeys.reload}
          selected={form.travelRequest}
          onSelectItem={(travelRequest) => change({ travelRequest })}
          fault={value('travelRequest').fault}
          rowKeyExtractor={({ TravelRequestId }) => TravelRequestId}
          rowValueExtractor={({ CustomTravelReqId }) => CustomTravelReqId}
        />
        {journey && (
          <Button
            small
            kind="plain"
            button_title="Other Associated Expense Requests"
            buttonStyle={styles.link}
            onPress={() => RootNavigation.navigate(Routes.AssociatedExpense, { selectedAssociatedTravelData: journey })}
          />
        )}
      </View>
      <View style={styles.items}>
        <SummaryHeading sum={form.items.length ? `${currency} ${sum}` : ''} onAdd={addItem} />
        <ExpenseList
          items={form.items}
          onEdit={openItem}
          onDelete={(item) => change((now) => ({ items: now.items.filter((one) => one !== item) }))}
        />
        <View style={styles.buttons}>
          {!wasSubmitted && !posting.isSubmitted() && (
            <Button kind="outline" button_title="Save as Draft" onPress={() => post(0)} buttonStyle={styles.button} />
          )}
          <Button button_title="Submit" onPress={() => post(1)} buttonStyle={styles.button} />
        </View>
      </View>
    </KeyboardScroll>
  );
}

/** The list with the item in the place of the one that was changed, or at the end. */
function withItem(items: ExpenseSummaryItem[], item: ExpenseSummaryItem) {
  const isSame = ({ expenseSummaryId }: ExpenseSummaryItem) => expenseSummaryId === item.expenseSummaryId;
  return items.some(isSame) ? items.map((one) => (isSame(one) ? item : one)) : [...items, item];
}

const withoutReceipt = (items: ExpenseSummaryItem[], id: Id) =>
  items.map((item) => ({
    ...item,
    DocumentList: item.DocumentList.filter(({ DocumentId }) => !sameId(DocumentId, id)),
  }));

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  fields: { padding: 16, paddingTop: 12, gap: 12, backgroundColor: AppConstants.whiteColor },
  link: { alignSelf: 'flex-start', paddingHorizontal: 0 },
  items: { flexGrow: 1, padding: 16, gap: 12, backgroundColor: AppConstants.backgroundColor },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  /** On narrow phones they stand below each other. */
  button: { flex: 1, minWidth: 160 },
});
