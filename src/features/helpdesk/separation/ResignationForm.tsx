/*
 * Lets employees write their resignation and send it. The letter date drives a lookup of the
 * notice period, whose end and shortfall are shown in the form and sent along with it. Submitting
 * checks the form, makes up for a failed lookup if it can, sends the request and waits until a
 * resignation is there. The leaver's record comes from outside, so a successful sending also
 * changes what the parent page shows.
 */
import { Field } from '@/component/basic/Field';
import { EmptyList } from '@/component/list/EmptyList';
import { CommentBox } from '@/component/request/CommentBox';
import { DetailColumns } from '@/component/request/DetailColumns';
import { shownDay } from '@/component/request/requestDetails';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { DateField } from '@/controls/DateField';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { MultiSelectField } from '@/controls/dropdown/MultiSelectField';
import { look } from '@/core/look';
import { whileBusy } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { inFull } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useForm } from '@/core/useForm';
import { recordsIn } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import { LeaveBalance, LeaverFacts, LongLabel, ShownField } from './LeaverParts';
import {
  emptyResignation,
  noDay,
  noticeRows,
  otherReason,
  ownFacts,
  resignationChecks,
  resignationType,
} from './resignation';
import { ApplyForResignation, GetNoticePeriodDetails, ifTrue } from './services';
import type { LoadedLeaver } from './useLeaver';

/**
 * Stands in the dropdown while nothing is chosen, in the secondary colour. It is not put into the
 * form, where `reason` stays unset, so the checks do not take it for a choice.
 */
const noReason = { ResignationId: 0, ResignationDescription: 'Select Primary Reason' };

/** Can only be sent while the firm says that it has no resignation of this employee. */
export function ResignationForm({ leaver }: { leaver: LoadedLeaver }) {
  // The reasons load apart from the resignation. If they are not there yet the dropdowns get an
  // empty list, and after a failure pressing an empty dropdown loads them again.
  const { loading, reasoning, reasons = [] } = leaver;
  const { form, reset, passes, text, value, choice } = useForm(emptyResignation);
  // `letter` is taken out because the notice lookup depends on it. Without a date the lookup gets
  // null in place of a function.
  const { reason, letter } = form;
  // The notice belongs to the day that is shown: what comes late for another one is dropped.
  const notice = useRecord(letter ? () => GetNoticePeriodDetails(0, letter) : null, { of: letter, isQuiet: true });
  // Falsy until a notice with an end date has come. The field then shows `noDay` and is marked as
  // empty.
  const endOfNotice = shownDay(notice.record?.EndofNoticePeriodDate);

  const change = useChange(loading);
  const [submit, isBusy] = useAction(async () => {
    // Comes before the repeated notice lookup, so an incomplete form costs no request.
    if (!passes(resignationChecks)) return;
    // Once more, if it has not come. Without it, the firm has to reckon itself.
    const again = notice.failure && (await whileBusy(() => GetNoticePeriodDetails(0, letter)).catch(() => null));
    // A fresh answer wins over the earlier record, even if it holds no rows: `known` is then
    // undefined, and both the end date and the shortfall go out as null.
    const known = again ? recordsIn(again.payload)[0] : notice.record;
    // The `!` holds only as long as `resignationChecks` demands a primary reason. The shortfall
    // uses `??`, so a shortfall of 0 is sent as 0 and not as null. Secondary reasons go as one
    // text of descriptions, so 'Health' and 'Relocation' become 'Health, Relocation'.
    const resignation = ApplyForResignation(
      reason!.ResignationId,
      form.other,
      resignationType.SeparationTypeId,
      letter,
      form.requested,
      shownDay(known?.EndofNoticePeriodDate) || null,
      known?.EmpNoticePeriodShortFall ?? null,
      form.comments,
      'Pending',
      form.secondary.map(({ ResignationDescription }) => ResignationDescription).join(', '),
    );
    await change(inFull(resignation.then(ifTrue)), {
      done: 'Resignation details submitted successfully.',
      // That a record exists is enough as a sign, because this form is shown only while there is
      // none.
      isDone: (now) => !!now,
    });
    // Comes after the waiting, so a sending that fails leaves the typed form as it was.
    reset();
  });

  // Until loading has ended well, nobody knows whether a resignation exists, so no form is
  // offered. The return stands below the hooks because React needs them called in the same order
  // on every render.
  if (loading.isLoading || loading.failure) return <EmptyList list={loading} />;
  // SUBMIT is held back while the notice is loading, so that its dates can go along, and while the
  // record is being refreshed, since a resignation may turn up. The balance link takes id 0, which
  // means the user's own record.
  return (
    <FormScreen
      button={{ title: 'SUBMIT', onPress: submit, disabled: isBusy || loading.isRefreshing || notice.isLoading }}
    >
      <LeaverFacts leaver={leaver} rows={ownFacts(leaver)} />
      <LeaveBalance employeeId={0} />
      <ShownField label="Separation Type" mandatory value={resignationType.SeparationTypeDescription} />
      <AnchoredDropdown
        {...choice('reason')}
        selected={reason ?? noReason}
        heading="Resignation Reason(Primary)"
        showManatory
        inputTextStyle={!reason && { color: look.secondaryText }}
        options={reasons}
        rowKeyExtractor={(row) => row.ResignationId}
        rowValueExtractor={(row) => String(row.ResignationDescription ?? '')}
        onPressEmpty={reasoning.failure && reasoning.reload}
      />
      {sameId(reason?.ResignationId, otherReason) && (
        <Field label="Other" mandatory {...text('other')} autoCorrect={false} autoCapitalize="none" />
      )}
      <MultiSelectField
        {...value('secondary')}
        label="Resignation Reason(Secondary)"
        placeholder="Select Secondary Reasons"
        options={reasons}
        labelOf={(row) => String(row.ResignationDescription ?? '')}
        onPressEmpty={reasoning.failure && reasoning.reload}
      />
      <FieldRow>
        <DateField {...value('letter')} label="Resignation Letter Date" placeholder={noDay} mandatory isNarrow />
        <DateField {...value('requested')} label="Requested Relieving Date" placeholder={noDay} mandatory isNarrow />
      </FieldRow>
      <FieldRow>
        <ShownField label="Actual Relieving Date" value={noDay} isEmpty />
        <ShownField label="End Of Notice Period" value={endOfNotice || noDay} isEmpty={!endOfNotice} />
      </FieldRow>
      <DetailColumns items={noticeRows({ notice: notice.record })} />
      <LongLabel label="Leaves Taken During Notice Period" value="" />
      <CommentBox label="Employee Comments" mandatory placeholder="Enter Comments" {...text('comments')} />
    </FormScreen>
  );
}
