import { useEffect, useEffectEvent, useState } from 'react';

import type { PickedFile } from '@/controls/documents/attachments';
import { log } from '@/core/log';
import { showFlashMessage, startLoad } from '@/core/messages';
import { accepted } from '@/core/sending/accepted';
import { failure, isUnanswered, isUncertain, messageOf, wasNotSent } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { askAgain } from '@/core/sending/useSending';
import { useForm } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';
import { useKept } from '@/core/useKept';
import { getUserInfo } from '@/core/user';

import { createOnce } from './createOnce';
import { keepHalfDone, readHalfDone, type HalfDone } from './halfDone';
import {
  candidateOf,
  employerOf,
  friendChecks,
  isSameFriend,
  noFriend,
  referralOf,
  storedNameOf,
  type Resume,
} from './referral';
import {
  getCandidateSources,
  getDocumentPath,
  getJobReferral,
  getWorkFlowDetails,
  saveDetailsToShortlisting,
  submitReferralDetails,
  uploadFile,
} from './services';
import type { JobPosting, ReferralListItem } from './types';

const done = 'Candidate Referral Submitted successfully.';
const failed = 'Failed to Submit Details';
const lost = 'No answer has come, but your friend may be a candidate now.';

/** Offline, nothing but that is told. */
const wordsFor = (refusal: unknown) => (wasNotSent(refusal) ? messageOf(refusal) : failed);

/** Employees are not told who is a candidate, so that only the recruiter can look. */
const mayBeThere = 'your friend may be a candidate already. Please ask the recruiter first.';

/** Refers a friend for a position, or without one: the resume goes ahead, then the referral, then the candidate. */
export function useReferral(position: Partial<JobPosting>) {
  const [user] = useState(() => getUserInfo()!);
  const employerId = employerOf(position, user);
  const [once] = useState(createOnce);
  const fields = useForm(noFriend);
  const { form, passes, change, reset } = fields;
  /** Whether the referral is stored, while the friend is not known to be a candidate yet. */
  const [stage, setStage] = useKept<'' | 'referred'>('stage', '');

  const loadReferrals = async () => recordsIn((await getJobReferral(user.EmployeeID, user.Employerid)).payload);
  const referrals = useList(loadReferrals, { isQuiet: true, isUnseen: true });

  const prepare = async () => {
    const [workflow, sources, root] = await Promise.all([
      once('workflow', async () => {
        const { payload } = await getWorkFlowDetails(user.Employerid, 'RRSCANDIDATEREFERRAL');
        return payload?.[0] ?? Promise.reject(failure(0));
      }),
      // The referral itself tells who has referred the friend.
      once('sources', async () => recordsIn((await getCandidateSources(employerId)).payload)).catch(() => []),
      once('root', async () => {
        const { payload } = await getDocumentPath('Candidate Referral');
        return payload?.[0]?.DocumentPath || Promise.reject(failure(0));
      }),
    ]);
    return {
      workflowId: workflow.WorkflowId,
      sourceId: sources.find(({ sourcename }) => sourcename === 'Employee Referral')?.sourceid ?? 0,
      root: root.slice(0, -1),
    };
  };
  const prepareAhead = useEffectEvent(() => {
    startLoad(prepare, true).catch((error) => log('A referral cannot be prepared', error));
  });
  useEffect(() => prepareAhead(), []);

  /** Recruiters look for the resume in another place than those who see to referrals. */
  const upload = async ({ storedName, data = '' }: Resume) => {
    for (const documentType of ['Candidate Referral', 'CandidateShortlisting'] as const) {
      const body = { employer: employerId, rrsid: position.RRSId ?? 0, documentType };
      await once(`${documentType} ${storedName}`, () =>
        accepted(uploadFile({ ...body, fileName: storedName, imgsource: data })),
      );
    }
  };
  const pick = (file: PickedFile) => {
    const resume = { ...file, storedName: storedNameOf(file.name) };
    change({ resume });
    upload(resume).catch((error) => log('A resume did not arrive', error));
  };

  const canRefer = (known: readonly ReferralListItem[]) => passes((friend) => friendChecks(friend, known));

  /** Refers the friend, unless that was done before. Resolves with nothing when there is a fault. */
  const refer = async (tried: HalfDone | undefined) => {
    if (!canRefer(tried ? [] : referrals.rows)) return undefined;
    const known = await loadReferrals();
    if (!tried && !canRefer(known)) return undefined;

    const { workflowId, sourceId, root } = await prepare();
    if (form.resume) await upload(form.resume);
    const record = referralOf({ friend: form, position, user, workflowId });
    // Whoever was sent as a candidate had been referred by then.
    if (!tried?.isUnsure && !known.some((one) => isSameFriend(form, one))) {
      await keepHalfDone(form.email, {}); // the answer may get lost
      await accepted(submitReferralDetails(record));
    }
    return { candidate: candidateOf(record, employerId, sourceId, root), isUnsure: tried?.isUnsure };
  };

  /** Resolves with what the user is told; with nothing when that was done already. */
  const store = async () => {
    const referred = await refer(await readHalfDone(form.email));
    if (!referred) return undefined;
    setStage('referred');
    if (referred.isUnsure && !(await askAgain(mayBeThere))) return undefined;

    await keepHalfDone(form.email, { isUnsure: true });
    const save = async () => {
      const answer = await saveDetailsToShortlisting(referred.candidate);
      return answer.payload ? answer : failure(400, { Message: failed });
    };
    try {
      await accepted(save());
    } catch (refusal) {
      log(failed, refusal);
      if (!isUncertain(refusal)) await keepHalfDone(form.email, {});
      return isUnanswered(refusal) ? lost : wordsFor(refusal);
    }
    await keepHalfDone(form.email);
    return done;
  };

  const [submit, isSubmitting] = useAction(async () => {
    const outcome = await store().catch((error) => {
      log(failed, error);
      return wordsFor(error);
    });
    if (outcome) showFlashMessage(outcome);
    if (outcome !== done) return;
    setStage('');
    reset();
    referrals.reloadAfterChange();
  });

  return { fields, pick, submit, isSubmitting, isHalfDone: !!stage, referrals: referrals.rows };
}
