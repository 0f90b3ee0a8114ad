/*
 * Runs a shortlisting decision from the comment field to the closing of the screen. The hook owns
 * the comment and hands back two sets of props, one for the field and one for the buttons, and all
 * three buttons end in the same action. That action checks the comment, sends it with the status,
 * waits for the change, and only then clears the form and goes back.
 */
import { RootNavigation } from '@/core/RootNavigation';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { Id } from '@/core/types';
import { useForm } from '@/core/useForm';
import type { Changed } from '@/core/useList';

import { updateShortlistingApproval } from './services';
import type { Decision } from './types';

export const decided: Record<Decision, string> = {
  ShortListed: 'Shortlisting approved successfully.',
  Rejected: 'Shortlisting rejected successfully.',
  OnHold: 'Shortlisting request updated as on-hold.',
};

interface Options {
  /** How the candidate is loaded. */
  shown: Changed<unknown>;
  /**
   * Goes to the server unchanged with each decision.
   */
  shortlistId: Id;
  mappingId?: Id;
  /** Whether nobody has written anything. */
  isMissing: (comment: string) => boolean;
  /**
   * Needs a text for every decision, since it is looked up by status.
   */
  words?: typeof decided;
}

/** The decision whether a candidate comes into the shortlist, with its comment; the screen closes after it. */
export function useShortlisting({ shown, shortlistId, mappingId, isMissing, words = decided }: Options) {
  const { form, text, passes, reset } = useForm({ comment: '' });
  const change = useChange({ ...shown, reloadAfterChange: () => {} }); // the comment stays for another try
  // The order matters: a missing comment stops it before anything is sent, and if the awaited
  // change rejects, neither the reset nor the way back is reached.
  const [decide, isDeciding] = useAction(async (status: Decision) => {
    if (!passes(({ comment }) => [['comment', isMissing(comment), 'Please enter approver comment.']])) return;
    const answer = updateShortlistingApproval(shortlistId, status, form.comment, mappingId);
    await change(answer, { done: words[status], reloads: false });
    reset();
    RootNavigation.goBack();
  });
  return {
    comment: text('comment'),
    /** For `DecisionBar`. */
    bar: {
      titles: ['Reject', 'Approve'] as const,
      yesFirst: true,
      disabled: isDeciding,
      // True stands for approval; the third outcome has its own button.
      onDecide: (isApprove: boolean) => void decide(isApprove ? 'ShortListed' : 'Rejected'),
      other: { title: 'OnHold', onPress: () => void decide('OnHold') },
    },
  };
}
