/*
 * Shows the questions of a level's template with the answers stored for its interview. Questions
 * and interview are fetched together, but the stored answers must wait, since they are looked up
 * by the panel that the interview names.
 */
import { EmptyList } from '@/component/list/EmptyList';
import type { Id } from '@/core/types';
import { useList } from '@/core/useList';

import { AnsweredQuestions } from '../AnsweredQuestions';
import { rowsOf } from '../loadFeedback';
import { answersFor } from '../questions';
import { getAssignedQuestions, getCandidateInterview, getPanelInterviewFeedbackDetails } from '../services';

interface TemplateAnswersViewProps {
  rrsEmployer: Id;
  interviewId: Id;
  templateId: Id;
  /** Who holds the interview, unless the interview itself says otherwise. */
  interviewPanel: Id;
  candidateMappingID: Id;
}

/** What the panel has answered to the questions of its level. */
export function TemplateAnswersView(props: TemplateAnswersViewProps) {
  const { rrsEmployer, interviewId, templateId, interviewPanel, candidateMappingID } = props;
  const answers = useList(async () => {
    const [questions, [interview]] = await Promise.all([
      rowsOf(getAssignedQuestions(templateId, rrsEmployer, true)),
      rowsOf(getCandidateInterview(interviewId, candidateMappingID, true)),
    ]);
    // The panel given as a prop is used only if the interview was not found or its panel is null
    // or undefined; a 0 would be kept.
    const stored = await rowsOf(
      getPanelInterviewFeedbackDetails(interview?.InterviewPanel ?? interviewPanel, interviewId),
    );
    // The stored records are reduced to id and answer, the shape in which answersFor takes them.
    return answersFor(
      questions,
      stored.map(({ QuestionnaireId, EnteredText }) => ({ id: QuestionnaireId, answer: EnteredText })),
    );
  });
  if (!answers.rows.length) return <EmptyList text="No record to display" list={answers} />;
  return <AnsweredQuestions answers={answers.rows} label="Ans: " />;
}
