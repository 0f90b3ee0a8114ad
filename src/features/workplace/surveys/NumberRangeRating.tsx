import { StyleSheet, View } from 'react-native';

import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';

import { isAnswered, isPicked, isSaved } from '@/controls/answers/answerSheet';
import type { AnswerEntry, AnswerProps } from '@/controls/answers/types';

interface NumberRangeRatingProps extends AnswerProps {
  onNumberRangeRatingSelection: (entry: AnswerEntry) => void;
}

/** A row of numbers to choose one from. */
export function NumberRangeRating({ data, editable, answers, onNumberRangeRatingSelection }: NumberRangeRatingProps) {
  const hasPick = editable && isAnswered(answers, data);
  return (
    <View role="radiogroup" aria-label={data.QuestionText} style={styles.row}>
      {[...data.Options].reverse().map((option) => {
        const isChosen = hasPick ? isPicked(answers, data, option) : isSaved(option);
        return (
          <Pressable
            key={option.OptionID}
            role="radio"
            aria-checked={isChosen}
            disabled={!editable}
            onPress={() =>
              !isChosen &&
              onNumberRangeRatingSelection({
                feedbackId: data.SurveyQuestionID!,
                optionId: option.OptionID,
                answerTypeCd: data.AnswerTypeCD,
                index: option.OptionSequence,
              })
            }
            style={({ pressed }) => [styles.box, isChosen && styles.chosen, pressed && styles.pressed]}
          >
            <Text kind="name" numberOfLines={1} style={styles.number}>
              {String(option.OptionText ?? '').replace('Rating ', '')}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5 },
  box: {
    flex: 1,
    minWidth: 0,
    height: AppConstants.ScaledHeight[44],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: '#430BFF',
  },
  /** The ring lets it stand out from the other blue. */
  chosen: {
    backgroundColor: '#071788',
    outlineStyle: 'solid',
    outlineWidth: 2,
    outlineOffset: 2,
    outlineColor: '#071788',
  },
  pressed: { opacity: 0.7 },
  number: { color: AppConstants.whiteColor },
});
