import { useState } from 'react';

import { Button } from '@/component/basic/Button';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { CommentBox } from '@/component/request/CommentBox';
import { DetailRows } from '@/component/request/DetailRows';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { inFull, messageOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { Fault } from '@/core/useForm';
import { useList } from '@/core/useList';
import { useTyped } from '@/core/useTyped';

import { GetCompOffRequestByEmployee, PullbackCompOffRequestByEmployee } from './services';
import type { CompOffRequestItem } from './types';

/** What is typed for one of the claims. */
const noReason = { of: undefined as CompOffRequestItem['CompOffId'] | undefined, text: '' };

/** Some firms send 0 or false where others write a text. */
const orDashes = (value?: string | number | boolean | null) => String(value ?? '') || '--';

/** The days that the employee has claimed, and what became of the claims. */
export function CompOffStatusScreen() {
  const requests = useList(GetCompOffRequestByEmployee, { onFocus: true });
  const change = useChange(requests);
  const [reason, setReason] = useTyped('reason', noReason);
  const [missing, setMissing] = useState<{ of?: CompOffRequestItem; fault?: Fault }>({});
  const isOver =
    reason.text && requests.rows.some((row) => sameId(row.CompOffId, reason.of) && row.Status !== 'Pending');
  if (isOver) setReason(noReason); // else the screen would ask before it is left, with nothing to be seen
  const reasonFor = (row: CompOffRequestItem) => (sameId(reason.of, row.CompOffId) ? reason.text : '');
  if (missing.of && reasonFor(missing.of).trim()) setMissing({});

  const [pullBack, isPulling] = useAction(async (row: CompOffRequestItem) => {
    if (!reasonFor(row).trim()) {
      setMissing({ of: row, fault: {} });
      return showFlashMessage('Please enter a valid comment.');
    }
    await change(PullbackCompOffRequestByEmployee(row.CompOffId, reason.text), {
      done: (answer) => messageOf(answer, ''),
      isDone: (now) => !now.some((one) => sameId(one.CompOffId, row.CompOffId) && one.Status === 'Pending'),
    }).catch((refusal) => inFull(Promise.reject(refusal)));
    setReason(noReason);
  });

  const renderHeader = ({ WorkedOn, Status }: CompOffRequestItem, _: number, isOpen: boolean) => (
    <RequestCard name={WorkedOn} lines={[Status || '--']} status={Status} isOpen={isOpen} />
  );

  const renderContent = (row: CompOffRequestItem) => {
    const isPending = row.Status === 'Pending';
    return (
      <DetailRows
        rows={[
          ['Worked On', orDashes(row.WorkedOn)],
          ['No. Of days', orDashes(row.NoOfDays)],
          ['Reason', orDashes(row.Reason)],
          ['Is Half Day', orDashes(row.IsHalfDay)],
          !isPending && ['Comment', orDashes(row.ApproveRejectComments)],
        ]}
      >
        {isPending && (
          <>
            <CommentBox
              placeholder="Enter Pullback Reason"
              value={reasonFor(row)}
              fault={missing.of === row ? missing.fault : undefined}
              onChangeText={(text) => setReason(text ? { of: row.CompOffId, text } : noReason)}
            />
            <Button button_title="Pullback" disabled={isPulling} onPress={() => pullBack(row)} />
          </>
        )}
      </DetailRows>
    );
  };

  return (
    <Screen header_title="Comp-Off Request List">
      <SearchableAccordionList
        list={requests}
        keyword="CompOffId"
        searchBy={['WorkedOn', 'Reason', 'NoOfDays', 'Status']}
        renderHeader={renderHeader}
        renderContent={renderContent}
      />
    </Screen>
  );
}
