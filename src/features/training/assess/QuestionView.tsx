import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { recordsIn } from '@/core/useList';

import type { QuestionOption } from '../types';
import { choose, isChosen, takesOne, type Choice } from './answers';

interface QuestionViewProps {
  /** Its place, from 1. */
  number: number;
  id: number;
  question: { QuestionText: string; AnswerTypeCD: number | string; Options: QuestionOption[] };
  choices: Choice[];
  /** Without it nothing can be changed any more, and the right answers are marked. */
  onChange?: (choices: Choice[]) => void;
}

/** One question of a quiz or an assessment; its answers scroll. */
export function QuestionView({ number, id, question, choices, onChange }: QuestionViewProps) {
  const isOnlyOne = takesOne(question);
  return (
    <ScrollView key={id} style={styles.view} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.question}>
        <Text style={styles.number}>{`Question ${number}:  `}</Text>
        {question.QuestionText}
      </Text>
      <Text kind="small" style={styles.quiet}>
        Answer:
      </Text>
      <View role={isOnlyOne ? 'radiogroup' : 'group'} aria-label={question.QuestionText} style={styles.options}>
        {recordsIn(question.Options).map((option, i) => {
          const isOn = isChosen(choices, id, option);
          const isRight = !onChange && Number(option.IsCorrectOption) === 1;
          const color = isRight ? right.color : isOn && onChange ? AppConstants.buttonColor : look.secondaryText;
          return (
            <Pressable
              key={option.OptionID}
              role={isOnlyOne ? 'radio' : 'checkbox'}
              aria-checked={isOn}
              aria-label={`${i + 1}: ${option.OptionText}${isRight ? ', right answer' : ''}`}
              disabled={!onChange}
              onPress={() => onChange?.(choose(choices, { question: id, option: option.OptionID }, isOnlyOne))}
              style={({ pressed }) => [
                styles.option,
                (isOn || pressed) && styles.chosen,
                !onChange && styles.fixed,
                isRight && styles.right,
              ]}
            >
              <Icon name={signs[isOnlyOne ? 'one' : 'several'][isOn ? 1 : 0]} color={color} />
              <Text kind="value" style={[styles.quiet, isRight && right]}>
                {i + 1}:
              </Text>
              <Text kind="value" style={[styles.text, !onChange && styles.quiet, isRight && right]}>
                {option.OptionText}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </ScrollView>
  );
}

const signs = { one: ['circle', 'radio-button'], several: ['square', 'check-square'] } as const;
const right = { color: '#3c763d' };

const styles = StyleSheet.create({
  view: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  question: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.titleSize,
    lineHeight: AppConstants.ScaledPixel[24],
    marginBottom: 14,
  },
  number: { fontFamily: AppConstants.mediumFont, color: AppConstants.buttonColor },
  quiet: { color: look.secondaryText },
  options: { gap: 8, marginTop: 8 },
  option: {
    minHeight: AppConstants.ScaledPixel[52],
    paddingHorizontal: 14,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
  },
  chosen: { borderColor: AppConstants.buttonColor, backgroundColor: look.paleViolet },
  fixed: { borderColor: AppConstants.borderColor, backgroundColor: look.field },
  right: { borderColor: '#d6e9c6', backgroundColor: '#dff0d8' },
  text: { flex: 1 },
});
