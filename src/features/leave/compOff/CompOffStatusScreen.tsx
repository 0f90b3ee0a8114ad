import { Button } from '@/component/basic/Button';
import { CommentBox } from '@/component/request/CommentBox';
import { DetailRows } from '@/component/request/DetailRows';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { showFlashMessage } from '@/core/messages';
import { isAccepted, messageOf, wordsOf } from '@/core/result';
import { useAction } from '@/core/useAction';
import { useList } from '@/core/useList';
import { useTyped } from '@/core/useTyped';

import { GetCompOffRequestByEmployee, PullbackCompOffRequestByEmployee } from './services';
import type { CompOffRequestItem } from './types';

/** The days that the employee has claimed, and what became of the claims. */
export function CompOffStatusScreen() {
  const requests = useList(GetCompOffRequestByEmployee);
  const [reason, setReason] = useTyped('reason', '');

  const [pullBack, isPulling] = useAction(async ({ CompOffId }: CompOffRequestItem) => {
    if (!reason.trim()) return showFlashMessage('Please enter a valid comment.');
    const result = await PullbackCompOffRequestByEmployee(CompOffId, reason).catch((failure) => failure);
    showFlashMessage(isAccepted(result) ? messageOf(result, '') : wordsOf(result));
    if (result.type === 'SUCCESS') requests.reloadAfterChange();
  });

  const renderHeader = ({ WorkedOn, Status }: CompOffRequestItem, _: number, isOpen: boolean) => (
    <RequestCard name={WorkedOn} lines={[Status || '--']} status={Status} isOpen={isOpen} />
  );

  const renderContent = (row: CompOffRequestItem) => {
    const isPending = row.Status === 'Pending';
    return (
      <DetailRows
        rows={[
          ['Worked On', row.WorkedOn || '--'],
          ['No. Of days', row.NoOfDays || '--'],
          ['Reason', row.Reason || '--'],
          ['Is Half Day', row.IsHalfDay || '--'],
          !isPending && ['Comment', row.ApproveRejectComments || '--'],
        ]}
      >
        {isPending && (
          <>
            <CommentBox placeholder="Enter Pullback Reason" value={reason} onChangeText={setReason} />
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
