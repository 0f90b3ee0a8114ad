import { log } from '@/core/log';
import { failure } from '@/core/sending/result';
import { createSteps } from '@/core/sending/steps';
import type { UserInfo } from '@/core/types';

import { cells } from '../cells';
import { RecruitmentTemplates } from '../RecruitmentTemplates';
import type { Feedback, Verdict } from './feedback';
import type { InterviewFeedbackRecord } from './feedbackTemplates';
import { createHandIn, notStored, orTell } from './handIn';
import { rowsOf, type LoadedFeedback } from './loadFeedback';
import type { TemplateAnswerEntry } from './questions';
import {
  getDocumentPath,
  saveFeedback,
  savePanelFeedbackDetails,
  savePanelInterviewHRComments,
  saveResetPanelInterviewHRComments,
} from './services';
import { skillString } from './skillRows';
import type { CandidateInterview } from './types';

type Record = InterviewFeedbackRecord;

/** What is stored about the interview as a whole, as long as it is not handed in. */
export const recordOf = (
  { interview, workflowId = '' }: Pick<LoadedFeedback, 'interview' | 'workflowId'>,
  verdict: Verdict,
  skillDetails: string,
  me: UserInfo,
): Record => ({
  ...RecruitmentTemplates.defaultFeedbackObject(interview, 'edit'),
  ...cells({
    createdBy: me.EmployeeID,
    workflowId,
    otherObservations: verdict.otherObservations,
    recommendationReason: verdict.recommendationReason,
    ratingDetailId: verdict.ratingDetailId,
    recommendation: verdict.recommendation,
    skillDetails,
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

/** The answers to the level's questions. They belong to the panel, whoever writes them down. */
export async function storeAnswers(
  steps: ReturnType<typeof createSteps>,
  { InterviewPanel, CandidateId, Interviewid, TemplateId }: CandidateInterview,
  entries: readonly TemplateAnswerEntry[],
  isSubmit: boolean,
  isHR = false,
) {
  if (!entries.length) return;
  const given = [entries, false, InterviewPanel, CandidateId, Interviewid, TemplateId ?? 0] as const;
  const answers = RecruitmentTemplates.panelInterviewFeedback(...given);
  const comments = RecruitmentTemplates.panelInterviewHRComments(...given);
  const resets = RecruitmentTemplates.panelResetHRComments(...given);
  const { payload } = await steps.do('answers', answers, () => savePanelFeedbackDetails(answers));
  // HR's go on with whatever was said, others only with rows.
  if (!(isHR ? payload : payload?.length)) return;
  // Nothing that was written is in these two, and so they hold up nothing.
  const pass = (refusal: unknown) => log('The answers are stored without their marks', refusal);
  await steps.do('comments', comments, () => savePanelInterviewHRComments(comments)).catch(pass);
  if (isSubmit) await steps.do('resets', resets, () => saveResetPanelInterviewHRComments(resets)).catch(pass);
}

/**
 * Stores feedback in its order, one for each form. What was stored is not sent again by the next press, unless it was
 * changed since; the interview is completed only when all else is there, since that closes it.
 */
export function createSaving() {
  const steps = createSteps();
  const handIn = createHandIn(steps);

  async function storeAll(loaded: LoadedFeedback, form: Feedback, record: Record, isSubmit: boolean) {
    const { interview } = loaded;
    await steps.do('record', record, () => saveFeedback(record)).catch(orTell(notStored));
    await storeAnswers(steps, interview, form.answers, isSubmit).catch(
      orTell('The answers under "Panel Interview Feedback" are not stored yet. Please try again.'),
    );
  }

  return {
    /** Whether nothing of the form can be lost any more, though its document may still be missing. */
    isHandedIn: () => steps.has('final'),

    save: (loaded: LoadedFeedback, form: Feedback, me: UserInfo) =>
      storeAll(loaded, form, recordOf(loaded, form, skillString(form), me), false),

    submit: async (loaded: LoadedFeedback, form: Feedback, me: UserInfo) => {
      const record = recordOf(loaded, form, skillString(form), me);
      if (form.answers.length) await storeAll(loaded, form, record, true);

      const final = await finalRecord(loaded, record, me).catch(orTell(notStored));
      await handIn({
        interview: loaded.interview,
        mappingId: loaded.mappingId,
        final,
        missing: form.answers.length ? 'All is stored, but not submitted yet. Please try again.' : notStored,
        isFillIn: loaded.rights.isFillIn,
      });
    },
  };
}
