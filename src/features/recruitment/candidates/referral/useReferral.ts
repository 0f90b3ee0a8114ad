import { useEffect, useEffectEvent, useState } from 'react';

import type { PickedFile } from '@/controls/documents/attachments';
import { log } from '@/core/log';
import { confirm, showFlashMessage } from '@/core/messages';
import { accepted } from '@/core/sending/accepted';
import { failure, isAccepted, isUnanswered } from '@/core/sending/result';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useAction } from '@/core/sending/useAction';
import { useForm } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useTyped } from '@/core/useTyped';

import type { JobReferral } from '../../RecruitmentTemplates';
import { createOnce } from './createOnce';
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
import type { JobPosting } from './types';

const done = 'Candidate Referral Submitted successfully.';
const failed = 'Failed to Submit Details';
const lost = 'No answer has come, but your friend may be a candidate now.';

/** Employees are not told who is a candidate, so that only the recruiter can look. */
const sendsAgain = () =>
  confirm(
    'Confirm?',
    '\nThe last time, no answer came: your friend may be a candidate already. Please ask the recruiter first.\n' +
      'Do you want to send it again?',
  );

interface Referred {
  record: JobReferral;
  /** Whether the friend may have become a candidate although nobody heard of it. */
  isUnsure?: boolean;
}

/** Refers a friend for a position, or without one: the resume goes ahead, then the referral, then the candidate. */
export function useReferral(position: Partial<JobPosting>) {
  const [user] = useState(() => getUserInfo()!);
  const employerId = employerOf(position, user);
  const [once] = useState(createOnce);
  const fields = useForm(noFriend, { asksToLeave: true });
  const { form, passes, change, reset } = fields;
  /** Stored, while the friend is not known to be a candidate yet. */
  const [referred, setReferred] = useTyped<Referred | null>('referred', null);

  const loadReferrals = async () => recordsIn((await getJobReferral(user.EmployeeID, user.Employerid)).payload);
  const referrals = useList(loadReferrals, { isQuiet: true });

  const prepare = async () => {
    const [workflow, sources, root] = await Promise.all([
      once('workflow', async () => {
        const { payload } = await getWorkFlowDetails(user.Employerid, 'RRSCANDIDATEREFERRAL');
        return payload?.[0] ?? Promise.reject(failure(0));
      }),
      once('sources', async () => recordsIn((await getCandidateSources(employerId)).payload)),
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
    prepare().catch((error) => log('A referral cannot be prepared', error));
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

  const sendOnce = useSendOnce('sending');
  /** Resolves with nothing when something is wrong with what was typed. */
  const refer = async (workflowId: number | string) => {
    const known = await loadReferrals();
    const record = referralOf({ friend: form, position, user, workflowId });
    if (await sendOnce.hasArrived(async () => known.some((one) => isSameFriend(form, one)))) return record;
    if (!passes((friend) => friendChecks(friend, known))) return undefined;
    await sendOnce(() => submitReferralDetails(record));
    return record;
  };

  /** Resolves with what the user is told; with nothing when that was done already. */
  const store = async () => {
    const { workflowId, sourceId, root } = await prepare();
    if (form.resume) await upload(form.resume);
    const record = referred?.record ?? (await refer(workflowId));
    if (!record) return undefined;
    setReferred({ record });
    const candidate = candidateOf(record, employerId, sourceId, root);
    const saved = await saveDetailsToShortlisting(candidate).catch((refusal) => refusal);
    if (isAccepted(saved) && saved.payload) return done;
    log(failed, saved);
    if (!isUnanswered(saved)) return failed;
    setReferred({ record, isUnsure: true });
    return lost;
  };

  const [submit, isSubmitting] = useAction(async () => {
    if (!referred && !passes((friend) => friendChecks(friend, referrals.rows))) return;
    if (referred?.isUnsure && !(await sendsAgain())) return;
    const outcome = await store().catch((error) => {
      log(failed, error);
      return failed;
    });
    if (outcome) showFlashMessage(outcome);
    if (outcome !== done) return;
    setReferred(null);
    reset();
    referrals.reloadAfterChange();
  });

  return { fields, pick, submit, isSubmitting, isHalfDone: !!referred, referrals: referrals.rows };
}
