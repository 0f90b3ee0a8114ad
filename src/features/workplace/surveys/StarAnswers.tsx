import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import AppConstants from '@/core/AppConstants';
import { getNumber } from '@/core/voice/speech';

import { isPicked, isSaved } from '@/controls/answers/answerSheet';
import type { AnswerEntry, AnswerProps } from '@/controls/answers/types';

interface StarAnswersProps extends AnswerProps {
  onStarRatingSelection: (entry: AnswerEntry) => void;
}

/** A row of stars, filled up to the one that was chosen. */
export function StarAnswers({ data, editable, answers, onStarRatingSelection }: StarAnswersProps) {
  const options = [...data.Options].reverse();
  const picked = editable ? options.findIndex((option) => isPicked(answers, data, option)) : -1;
  // A saved answer tells with its text how many stars it has.
  const saved = editable ? undefined : options.find(isSaved);
  const count = picked >= 0 ? picked + 1 : saved ? getNumber(String(saved.OptionText ?? '')) : 0;
  return (
    <View role="radiogroup" aria-label={data.QuestionText} style={styles.row}>
      {options.map((option, i) => {
        const isFilled = i < count || (picked < 0 && isSaved(option));
        return (
          <Pressable
            key={option.OptionID}
            role="radio"
            aria-label={option.OptionText || String(i + 1)}
            aria-checked={editable && picked >= 0 ? i === picked : isSaved(option)}
            disabled={!editable}
            onPress={() =>
              onStarRatingSelection({
                feedbackId: data.SurveyQuestionID!,
                optionId: option.OptionID,
                answerTypeCd: data.AnswerTypeCD,
                index: option.OptionSequence,
              })
            }
            style={({ pressed }) => [styles.star, pressed && styles.pressed]}
          >
            <Icon
              name={isFilled ? 'star-fill' : 'star'}
              size={AppConstants.ScaledPixel[36]}
              color={isFilled ? AppConstants.buttonColor : AppConstants.grayColor}
            />
          </Pressable>
        );
      })}
    </View>
  );
}

const size = AppConstants.ScaledPixel[44];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, marginLeft: -2 },
  star: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
