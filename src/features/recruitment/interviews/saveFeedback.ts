import { failure, isFromFirm, statusOf, wordsOf } from '@/core/result';
import { createSendOnce } from '@/core/sendOnce';
import { createSteps } from '@/core/steps';
import type { ServiceResult, UserInfo } from '@/core/types';

import { cells } from '../cells';
import { RecruitmentTemplates } from '../RecruitmentTemplates';
import type { Feedback } from './feedback';
import type { InterviewFeedbackRecord } from './feedbackTemplates';
import { rowsOf, type LoadedFeedback } from './loadFeedback';
import {
  getCandidateInterview,
  getDocumentPath,
  saveFeedback,
  saveFeedbackToPdf,
  savePanelFeedbackDetails,
  savePanelInterviewHRComments,
  saveResetPanelInterviewHRComments,
} from './services';
import { skillString } from './skillRows';
import type { CandidateInterview } from './types';

type Record = InterviewFeedbackRecord;

/** What is stored about the interview as a whole, as long as it is not handed in. */
export const recordOf = (loaded: LoadedFeedback, form: Feedback, me: UserInfo): Record => ({
  ...RecruitmentTemplates.defaultFeedbackObject(loaded.interview, 'edit'),
  ...cells({
    createdBy: me.EmployeeID,
    workflowId: loaded.workflowId ?? '',
    otherObservations: form.otherObservations,
    recommendationReason: form.recommendationReason,
    ratingDetailId: form.ratingDetailId,
    recommendation: form.recommendation,
    skillDetails: skillString(form),
    interviewStatus: 'FeedbackPending',
  }),
});

const signs: { [sign: string]: string } = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const escaped = (name: string | null) => String(name ?? '').replace(/[&<>"]/g, (sign) => signs[sign]);

/** The mail that asks the panel to look at what the recruiter has written in its place. */
export function mailToPanel({ InterviewPanelName, FirstName, LastName }: CandidateInterview, recruiter: string) {
  const gap = `\n${'\t'.repeat(5)}`;
  return {
    emailSubject: `${recruiter} has Requested for Interview Feedback Approval.`,
    emailBody: [
      `<span>Dear ${escaped(InterviewPanelName)},</span><br/><br/>`,
      `<span>Interview Feedback is completed of <b> ${escaped(FirstName)} ${escaped(LastName)} `,
      `</b> by Recruiter <b> ${escaped(recruiter)}. </b> `,
      '<br/><br/></span><span>Please check feedback in Quorvane and approve it. </span><br/><br/>Thank You,<br/>Recruitment Team',
    ].join(gap),
  };
}

/** The record with which the feedback is handed in: by the panel itself, or to the panel by the recruiter. */
async function finalRecord({ interview, rights }: LoadedFeedback, record: Record, me: UserInfo): Promise<Record> {
  if (!rights.isFillIn) {
    return {
      ...record,
      ...cells({ interviewStatus: 'Completed' }),
      ...(interview.IsFilledByRecruiter && cells({ isApprovedByPanel: true })),
    };
  }
  const [folder] = await rowsOf(getDocumentPath('RecruiterPanelFile'));
  if (!folder) throw failure(0);
  return {
    ...record,
    ...cells({
      isFilledByRecruiter: true,
      filledByRecruiterEmpId: me.EmployeeID,
      emailAttachmentPath: `${folder.DocumentPath}${interview.RecruiterAttachment}`,
      ...mailToPanel(interview, me.Name),
    }),
  };
}

/** Tells what is still missing; a conflict is told in the firm's own words. */
const orTell =
  (missing: string) =>
  (refusal: ServiceResult): never => {
    if (statusOf(refusal) === 409) throw refusal;
    const why = isFromFirm(refusal) ? ` ${wordsOf(refusal, '')}` : '';
    throw failure(statusOf(refusal), { Message: missing + why });
  };

const notStored = 'Failed to Submit Feedback';

/**
 * Stores feedback in its order, one for each form. What was stored is not sent again by the next press, unless it was
 * changed since; the interview is completed only when all else is there, since that closes it.
 */
export function createSaving() {
  const steps = createSteps();
  const sendOnce = createSendOnce();
  let lastFinal = '';

  async function storeAll(loaded: LoadedFeedback, form: Feedback, record: Record, isSubmit: boolean) {
    const { interview } = loaded;
    await steps.do('record', record, () => saveFeedback(record)).catch(orTell(notStored));
    if (!form.answers.length) return;

    // Answers belong to the panel, whoever writes them down.
    const { InterviewPanel, CandidateId, Interviewid, TemplateId } = interview;
    const given = [form.answers, false, InterviewPanel, CandidateId, Interviewid, TemplateId ?? 0] as const;
    const again = `The answers under "Panel Interview Feedback" are not stored yet. Please try again.`;
    const answers = RecruitmentTemplates.panelInterviewFeedback(...given);
    const comments = RecruitmentTemplates.panelInterviewHRComments(...given);
    const resets = RecruitmentTemplates.panelResetHRComments(...given);
    const stored = await steps.do('answers', answers, () => savePanelFeedbackDetails(answers)).catch(orTell(again));
    if (!stored.payload?.length) return;
    await steps.do('comments', comments, () => savePanelInterviewHRComments(comments)).catch(orTell(again));
    if (isSubmit) {
      await steps.do('resets', resets, () => saveResetPanelInterviewHRComments(resets)).catch(orTell(again));
    }
  }

  return {
    save: (loaded: LoadedFeedback, form: Feedback, me: UserInfo) =>
      storeAll(loaded, form, recordOf(loaded, form, me), false),

    submit: async (loaded: LoadedFeedback, form: Feedback, me: UserInfo) => {
      const { interview, rights, mappingId } = loaded;
      const record = recordOf(loaded, form, me);
      if (form.answers.length) await storeAll(loaded, form, record, true);

      const final = await finalRecord(loaded, record, me).catch(orTell(notStored));
      const sent = JSON.stringify(final);
      const isThere = async () => {
        const [now] = await rowsOf(getCandidateInterview(interview.Interviewid, mappingId, true));
        if (rights.isFillIn) return !interview.IsFilledByRecruiter && !!now?.IsFilledByRecruiter && sent === lastFinal;
        if (now?.InterviewStatus !== 'Completed') return false;
        if (sent !== lastFinal) throw failure(409, { Message: 'This was already submitted, as it was at first.' });
        return true;
      };
      const send = () => {
        lastFinal = sent;
        return saveFeedback(final);
      };
      await steps
        .do('final', final, async () => sendOnce(send, isThere))
        .catch(orTell(form.answers.length ? 'All is stored, but not submitted yet. Please try again.' : notStored));
      if (rights.isFillIn) return;

      const { CandidateId, Interviewid, RRSEmployer, RRSId } = interview;
      await steps
        .do('document', final, () => saveFeedbackToPdf(CandidateId, Interviewid, false, RRSEmployer, RRSId, mappingId))
        .catch(orTell('The feedback is submitted, but its document is not written yet. Please try again.'));
    },
  };
}
