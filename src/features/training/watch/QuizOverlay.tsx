import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { log } from '@/core/log';
import { look } from '@/core/look';
import { flashFailure } from '@/core/messages';
import { failure, isAccepted } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';

import type { Choice } from '../assess/answers';
import { QuestionView } from '../assess/QuestionView';
import { TestHead } from '../assess/TestHead';
import { useClock, useTimeUp } from '../assess/useClock';
import { PostStartQuiz, SubmitQuiz } from '../services';
import type { QuizCheckpoint, QuizQuestion, TrainingRecord } from '../types';

interface QuizOverlayProps {
  currentQuiz: QuizCheckpoint;
  trainingObj: TrainingRecord;
  quizQuestions: QuizQuestion[];
  /** The quiz is over, and the video goes on. */
  onResume: () => void;
}

/** A quiz in the middle of a video: one question after the other, each against its own clock. */
export function QuizOverlay({ currentQuiz, trainingObj, quizQuestions, onResume }: QuizOverlayProps) {
  const [number, setNumber] = useState(1);
  const [choices, setChoices] = useState<Choice[]>([]);
  const [isTimed, setTimed] = useState(false);
  const [score, setScore] = useState<number | string>();
  const seconds = Number(currentQuiz.Duration);
  const count = quizQuestions.length;

  const clock = useClock();
  const pause = useClock();
  useTimeUp(pause, onResume);

  const tellStart = useEffectEvent(() => PostStartQuiz(currentQuiz.TrainingId, currentQuiz.QuizNumber));
  const begin = useEffectEvent(() => {
    if (!(seconds > 0)) return;
    setTimed(true);
    clock.start(seconds);
  });
  useEffect(() => {
    // It can be answered all the same, without a clock.
    tellStart().then(begin, (failure) => log('The start of a quiz was not told', failure));
  }, []);

  const [submit] = useAction(async () => {
    clock.stop();
    const result = await SubmitQuiz({
      trainingId: trainingObj.TrainingId,
      quizIdList: quizQuestions.map(({ QuizId }) => QuizId).join(','),
      quizNumber: quizQuestions[0].QuizNumber,
      options: choices.map(({ question, option }) => {
        const { QuizId, QuizNumber } = quizQuestions.find(({ QuestionID }) => QuestionID === question)!;
        return { questionID: question, optionId: option, quizId: QuizId, quizNumber: QuizNumber };
      }),
    });
    if (!isAccepted(result)) {
      flashFailure(result); // the firm has the answers already
      return onResume();
    }
    const { score: reached } = result.payload ?? {};
    if (reached === undefined || reached === null) throw failure(0); // nobody knows whether it has arrived
    setScore(reached);
    pause.start(10);
  });
  const goOn = () => {
    if (number === count) return void submit();
    setNumber(number + 1);
    if (isTimed) clock.start(seconds);
  };
  const ranOutAt = useRef(0);
  useTimeUp(clock, () => {
    ranOutAt.current = Date.now();
    goOn();
  });
  /** In that moment, a press was still meant for the last question. */
  const press = () => Date.now() - ranOutAt.current > 500 && goOn();

  if (score !== undefined) {
    return (
      <View style={[styles.panel, styles.result]}>
        <Text kind="value" style={styles.quiet}>
          You Scored
        </Text>
        <Text style={styles.score}>{score}%</Text>
        <Button button_title="Continue" onPress={onResume} buttonStyle={styles.wide} />
        <Text role="timer" kind="small" style={styles.counter}>{`Video will continue in ${pause.left} seconds`}</Text>
      </View>
    );
  }

  const question = quizQuestions[number - 1];
  return (
    <View style={styles.panel}>
      <TestHead place={`Question: ${number} of ${count}`} left={isTimed ? clock.left : undefined} isUrgent />
      <QuestionView
        number={number}
        id={question.QuestionID}
        question={question}
        choices={choices}
        onChange={setChoices}
      />
      <Text kind="small" style={styles.notice}>
        You will not be able to re-visit this question. So make sure you answer.
      </Text>
      <Button
        key={number} // a second tap would skip a question
        button_title={number < count ? 'Next' : 'Submit'}
        onPress={press}
        buttonStyle={styles.next}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    borderTopWidth: 1,
    borderTopColor: look.hairline,
    backgroundColor: AppConstants.whiteColor,
  },
  notice: { marginHorizontal: 16, padding: 12, borderRadius: 7, color: '#8a6d3b', backgroundColor: '#fcf8e3' },
  next: { alignSelf: 'flex-end', width: '50%', margin: 16 },
  result: { alignItems: 'center', justifyContent: 'center', padding: 16 },
  quiet: { color: look.secondaryText },
  score: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.ScaledPixel[56],
    lineHeight: AppConstants.ScaledPixel[64],
    color: AppConstants.buttonColor,
  },
  wide: { alignSelf: 'stretch', marginTop: 22, marginBottom: 12 },
  counter: { alignSelf: 'flex-end', color: look.delete },
});
