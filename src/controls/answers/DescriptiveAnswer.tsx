import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { CommentBox } from '@/component/request/CommentBox';
import AppConstants from '@/core/AppConstants';

import type { AnswerEntry, AnswerProps } from './types';

interface DescriptiveAnswerProps extends AnswerProps {
  handleDescriptiveOption: (entry: AnswerEntry) => void;
}

/** An answer in one's own words. */
export function DescriptiveAnswer({ data, editable, answers, handleDescriptiveOption }: DescriptiveAnswerProps) {
  const saved = String(data.Options[0]?.EmpAnswerText ?? '');
  const [typed, setTyped] = useState(
    () => answers.find(({ feedbackId }) => feedbackId === data.SurveyQuestionID)?.optionText ?? saved,
  );
  if (!editable) {
    return (
      <Text kind="value" style={styles.text}>
        {saved || '-'}
      </Text>
    );
  }
  return data.Options.map(({ OptionID }) => (
    <CommentBox
      key={OptionID}
      aria-label={data.QuestionText}
      placeholder=""
      spellCheck
      value={typed}
      onChangeText={(text) => {
        setTyped(text);
        handleDescriptiveOption({
          feedbackId: data.SurveyQuestionID!,
          optionId: OptionID,
          optionText: text,
          optionSeq: 1,
          answerTypeCd: data.AnswerTypeCD,
        });
      }}
      style={styles.box}
    />
  ));
}

const styles = StyleSheet.create({
  text: { lineHeight: AppConstants.ScaledPixel[22] },
  box: { minHeight: AppConstants.ScaledHeight[80] },
});
