import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useList } from '@/core/useList';

import type { Id } from '../../types';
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
    const stored = await rowsOf(
      getPanelInterviewFeedbackDetails(interview?.InterviewPanel ?? interviewPanel, interviewId),
    );
    return answersFor(
      questions,
      stored.map(({ QuestionnaireId, EnteredText }) => ({ id: QuestionnaireId, answer: EnteredText })),
    );
  });
  if (!answers.rows.length) return <EmptyList text="No record to display" list={answers} />;
  return answers.rows.map(({ QuestionnaireId, question, answer }) => (
    <View key={QuestionnaireId} style={styles.answer}>
      <Text kind="value">{question}</Text>
      <Text kind="value" style={styles.label}>
        {'Ans: '}
        <Text kind="name" style={styles.given}>
          {answer}
        </Text>
      </Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  answer: { paddingVertical: 8, gap: 2 },
  label: { color: look.secondaryText },
  given: { color: AppConstants.buttonColor },
});
