import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { useFault } from '@/component/basic/useFault';
import { CommentBox } from '@/component/request/CommentBox';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { FloatingLabelSingleLineInput } from '../FloatingLabelSingleLineInput';
import { choicesOf, tickedOf, toggle, type TemplateAnswerEntry } from './questions';
import type { TemplateQuestion } from './types';

interface TemplateQuestionsFormProps {
  questions: readonly TemplateQuestion[];
  /** One for each question, in the same order. */
  answers: TemplateAnswerEntry[];
  /** Without it, the answers can only be read. */
  onChange?: (answers: TemplateAnswerEntry[]) => void;
  /** The question that still needs an answer. */
  missing?: TemplateAnswerEntry;
  /** Each new one brings that question into view. */
  fault?: object;
}

/** The questions of a template, each with what its kind needs to be answered. */
export const TemplateQuestionsForm = ({ questions, answers, onChange, missing, fault }: TemplateQuestionsFormProps) => (
  <View style={styles.questions}>
    {questions.map((question, index) => (
      <Question key={question.QuestionnaireId} fault={answers[index] === missing ? fault : undefined}>
        <Text kind="name" style={answers[index] === missing && styles.missing}>
          {question.QuestionnaireText}
          {question.IsMandatory && <Text style={styles.missing}>{'\u00a0*'}</Text>}
        </Text>
        <Answer
          question={question}
          answer={answers[index].answer}
          onChange={
            onChange && ((answer) => onChange(answers.map((one, at) => (at === index ? { ...one, answer } : one))))
          }
        />
      </Question>
    ))}
  </View>
);

function Question({ fault, children }: { fault?: object; children: ReactNode }) {
  const place = useRef<View>(null);
  useFault(fault, place);
  return (
    <View ref={place} style={styles.question}>
      {children}
    </View>
  );
}

interface AnswerProps {
  question: TemplateQuestion;
  answer: string;
  onChange?: (answer: string) => void;
}

function Answer({ question, answer, onChange }: AnswerProps) {
  const { QuestionnaireId, QuestionnaireText } = question;
  const choices = choicesOf(question);
  const kind = String(question.ControlType).toLowerCase();
  switch (kind) {
    case 'option button':
      return <Choices {...{ question, choices, onChange }} chosen={[answer]} press={(choice) => choice} />;
    case 'check box':
      return (
        <Choices
          {...{ question, choices, onChange }}
          several
          chosen={tickedOf(answer, choices)}
          press={(choice) => toggle(answer, choice, choices)}
        />
      );
    case 'text box':
    case 'free text':
      if (!onChange) return <Text kind="value">{answer || '-'}</Text>;
      return kind === 'text box' ? (
        <FloatingLabelSingleLineInput
          id={String(QuestionnaireId)}
          labelText="Answer"
          inputText={answer}
          onChangeText={(_, text) => onChange(text)}
        />
      ) : (
        <CommentBox
          aria-label={QuestionnaireText}
          label="Answer"
          placeholder=""
          maxLength={1000}
          value={answer}
          onChangeText={onChange}
        />
      );
    default:
      return null;
  }
}

interface ChoicesProps extends Pick<AnswerProps, 'question' | 'onChange'> {
  choices: string[];
  chosen: string[];
  several?: boolean;
  /** The answer after a press on a choice. */
  press: (choice: string) => string;
}

const Choices = ({ question, choices, chosen, several, press, onChange }: ChoicesProps) => (
  <View role={several ? 'group' : 'radiogroup'} aria-label={question.QuestionnaireText}>
    {choices.map((choice) => {
      const isChosen = chosen.includes(choice);
      return (
        <Pressable
          key={choice}
          role={several ? 'checkbox' : 'radio'}
          aria-checked={isChosen}
          disabled={!onChange}
          onPress={() => onChange?.(press(choice))}
          style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
        >
          <Icon
            name={several ? (isChosen ? 'check-square' : 'square') : isChosen ? 'radio-button' : 'circle'}
            size={AppConstants.ScaledPixel[22]}
            color={isChosen ? AppConstants.buttonColor : look.secondaryText}
          />
          <Text kind="value" style={styles.text}>
            {choice}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  questions: { paddingVertical: 12, gap: 20 },
  question: { gap: 6 },
  missing: { color: look.delete },
  choice: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  pressed: { opacity: 0.5 },
  text: { flex: 1, minWidth: 0 },
});
