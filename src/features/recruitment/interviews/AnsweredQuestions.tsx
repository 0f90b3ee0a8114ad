import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import type { TemplateAnswerEntry } from './questions';

interface AnsweredQuestionsProps {
  answers: readonly TemplateAnswerEntry[];
  /** What stands before each answer. */
  label: string;
}

/** The questions of an interview and what was answered, to read. */
export const AnsweredQuestions = ({ answers, label }: AnsweredQuestionsProps) =>
  answers.map(({ QuestionnaireId, question, answer }) => (
    <View key={QuestionnaireId} style={styles.answer}>
      <Text kind="value">{question}</Text>
      <Text kind="value" style={styles.label}>
        {label}
        <Text kind="name" style={styles.given}>
          {answer}
        </Text>
      </Text>
    </View>
  ));

const styles = StyleSheet.create({
  answer: { paddingVertical: 8, gap: 2 },
  label: { color: look.secondaryText },
  given: { color: AppConstants.buttonColor },
});
