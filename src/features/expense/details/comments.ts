import { sameId } from '@/core/sameId';
import { recordsIn } from '@/core/useList';

import type { ExpensePaymentUpdate, ExpenseRequestView } from '../types';

/** What an approver has said about an item: "Tobias Lindqvist : Fine". */
export interface Comment {
  SeqNo: number;
  line: string;
}

export const linesOf = (comments: string | null) =>
  String(comments ?? '')
    .split('<br/>')
    .filter((line) => line.trim());

export const commentsIn = (claim: ExpenseRequestView | undefined) =>
  recordsIn(claim?.ExpenseTypeList).flatMap(({ SeqNo, ApproverComments }) =>
    linesOf(ApproverComments).map((line): Comment => ({ SeqNo, line })),
  );

/** Whether what was said with each decision is among these comments. */
export const areSaid = (decisions: ExpensePaymentUpdate[], comments: Comment[]) =>
  decisions
    .filter(({ ApproveReject }) => ApproveReject)
    .every(({ SeqNo, ApproverComments = '' }) =>
      comments.some((one) => sameId(one.SeqNo, SeqNo) && one.line.includes(ApproverComments.trim())),
    );
