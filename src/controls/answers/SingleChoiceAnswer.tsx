import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { isPicked, isSaved } from './answerSheet';
import type { AnswerEntry, AnswerProps } from './types';

interface SingleChoiceAnswerProps extends Omit<AnswerProps, 'data'> {
  item: AnswerProps['data'];
  /** Each press adds a choice, or takes it back. */
  isMultiple?: boolean;
  onSingleOptionSelected: (entry: AnswerEntry) => void;
}

/** Options below each other to choose from. One that is the only answer can be changed, but not taken back. */
export function SingleChoiceAnswer({
  item,
  isMultiple,
  editable,
  answers,
  onSingleOptionSelected,
}: SingleChoiceAnswerProps) {
  return (
    <View role={isMultiple ? 'group' : 'radiogroup'} aria-label={item.QuestionText} style={editable && styles.rows}>
      {item.Options.map((option) => {
        const isChosen = editable ? isPicked(answers, item, option) : isSaved(option);
        return (
          <Pressable
            key={option.OptionID}
            role={isMultiple ? 'checkbox' : 'radio'}
            aria-checked={isChosen}
            disabled={!editable}
            onPress={() =>
              (isMultiple || !isChosen) &&
              onSingleOptionSelected({
                feedbackId: item.SurveyQuestionID!,
                optionId: option.OptionID,
                optionSeq: option.OptionSequence,
                answerTypeCd: item.AnswerTypeCD,
                totalOptions: item.Options.length,
              })
            }
            style={({ pressed }) =>
              editable ? [styles.row, (isChosen || pressed) && styles.chosen] : styles.answeredRow
            }
          >
            <Icon
              name={isChosen ? 'check-circle-fill' : 'circle'}
              size={AppConstants.ScaledPixel[22]}
              color={isChosen ? AppConstants.buttonColor : editable ? look.secondaryText : AppConstants.lightGrayColor}
            />
            <Text
              kind={isChosen && !editable ? 'name' : 'value'}
              style={[styles.text, !editable && !isChosen && quiet]}
            >
              {option.OptionText}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const quiet = { color: look.secondaryText };

const styles = StyleSheet.create({
  rows: { gap: 6 },
  row: {
    minHeight: AppConstants.ScaledHeight[44],
    paddingHorizontal: 12,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: AppConstants.borderColor,
  },
  chosen: { borderColor: AppConstants.buttonColor, backgroundColor: look.paleViolet },
  answeredRow: { minHeight: AppConstants.ScaledHeight[36], flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1, minWidth: 0 },
});
