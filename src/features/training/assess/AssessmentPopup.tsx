import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';

import { PostMarkAssessmentStart } from '../services';
import type { AssessmentAnswer, AssessmentQuestion, TrainingRecord } from '../types';
import type { Choice } from './answers';
import { attemptOf, mayStart } from './assessment';
import { QuestionView } from './QuestionView';
import { TestHead } from './TestHead';
import { useClock, useTimeUp } from './useClock';

interface AssessmentPopupProps {
  /** `CNST_PRE_ASSESSMENT_TYPE` or `CNST_POST_ASSESSMENT_TYPE`. */
  type: number;
  assessments: AssessmentQuestion[];
  trainingObj: TrainingRecord;
  onClose: () => void;
  onPressSubmit: (answers: AssessmentAnswer[]) => void;
}

/** A test of a training: how long it takes, its questions against the clock, and later the result with a review. */
export function AssessmentPopup({ type, assessments, trainingObj, onClose, onPressSubmit }: AssessmentPopupProps) {
  const { isPre, minutes, isTimed, isCompleted, score, isPassed } = attemptOf(type, assessments, trainingObj);
  const [number, setNumber] = useState(0);
  const [choices, setChoices] = useState<Choice[]>([]);
  const clock = useClock();
  const submit = () => {
    clock.stop();
    onPressSubmit(choices.map(({ question, option }) => ({ assessmentId: question, optionId: option })));
  };
  useTimeUp(clock, submit, 1);
  const [start] = useAction(async () => {
    await accepted(PostMarkAssessmentStart(assessments[0].AssignmentID, type));
    if (isTimed) clock.start(60 * minutes);
    setNumber(1);
  });

  const count = assessments.length;
  const question = assessments[number - 1];
  const isRunning = number > 0 && !isCompleted;
  const close = () => !isRunning && onClose();
  const header = (
    <View style={styles.header}>
      <Text kind="small" style={styles.quiet}>{`${isPre ? 'Pre' : 'Post'}-Assesment: `}</Text>
      <Text role="heading" kind="title">
        {trainingObj.TrainingName}
      </Text>
    </View>
  );
  const frame = (content: ReactNode, isTall = false) => (
    <PopupFrame label={trainingObj.TrainingName} onClose={close} style={isTall && styles.tall}>
      {header}
      {content}
    </PopupFrame>
  );

  if (question) {
    return frame(
      <>
        {isRunning ? <TestHead place={`${number} of ${count}`} left={clock.left} /> : <View style={styles.gap} />}
        <QuestionView
          number={number}
          id={question.AssessmentID}
          question={question}
          choices={choices}
          onChange={isRunning ? setChoices : undefined}
        />
        <View style={styles.bar}>
          <View style={styles.half}>
            {number > 1 && <Button kind="outline" button_title="Previous" onPress={() => setNumber(number - 1)} />}
          </View>
          <View style={styles.half}>
            {number < count && (
              <Button
                key={isRunning ? number : 'read'} // a second tap would pass over a question
                button_title="Next"
                onPress={() => setNumber(number + 1)}
              />
            )}
            {number === count && isRunning && <Button button_title="Submit" onPress={submit} />}
          </View>
        </View>
        {isCompleted && <Button small kind="plain" button_title="Close" onPress={onClose} buttonStyle={styles.close} />}
      </>,
      true,
    );
  }

  return frame(
    <View style={styles.page}>
      {!count ? (
        <Text kind="value">There are no questions assigned to this assessment.</Text>
      ) : isCompleted ? (
        <View style={styles.result}>
          {isPassed && <Text style={styles.congratulations}>Congratulations</Text>}
          <Text kind="value" style={styles.quiet}>
            You Scored
          </Text>
          <Text style={styles.score}>{score ?? 0}%</Text>
          <Button button_title="VIEW ASSESSMENT" onPress={() => setNumber(1)} buttonStyle={styles.wide} />
        </View>
      ) : (
        <>
          <Text kind="value">
            {`This assessment on ${trainingObj.TrainingName} has ${count} questions. ` +
              `The total time duration assigned is ${minutes} minutes.`}
          </Text>
          <Text kind="value">At the end of this assessment, click on Submit button to view your score.</Text>
          <Text kind="value">Make sure, you do NOT navigate away from this screen once you start your assessment.</Text>
          <View style={styles.facts}>
            <Icon name="question" size={AppConstants.ScaledPixel[20]} color={AppConstants.buttonColor} />
            <Text kind="name">{`${count} Questions  |  `}</Text>
            <Icon name="clock" size={AppConstants.ScaledPixel[20]} color={AppConstants.buttonColor} />
            <Text kind="name">{`${minutes} Minutes`}</Text>
          </View>
          {mayStart(isPre, trainingObj) ? (
            <Button button_title="START ASSESSMENT" onPress={() => void start()} />
          ) : (
            <Text kind="value" style={styles.late}>
              {"You can't take the assessment as the last date of submission has passed."}
            </Text>
          )}
        </>
      )}
      <Button small kind="plain" button_title="Close" onPress={onClose} />
    </View>,
  );
}

const styles = StyleSheet.create({
  tall: { height: AppConstants.ScaledPixel[660] },
  header: { padding: 16, gap: 2, borderBottomWidth: 1, borderBottomColor: look.hairline },
  quiet: { color: look.secondaryText },
  gap: { height: 16 },
  bar: { flexDirection: 'row', gap: 12, padding: 16 },
  half: { flex: 1 },
  close: { marginHorizontal: 16, marginTop: -6, marginBottom: 10 },
  page: { padding: 16, paddingBottom: 10, gap: 12 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 6, marginVertical: 4 },
  late: { color: look.delete },
  result: { alignItems: 'center', paddingTop: 16 },
  congratulations: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.ScaledPixel[22],
    lineHeight: AppConstants.ScaledPixel[28],
    marginBottom: 16,
  },
  score: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.ScaledPixel[56],
    lineHeight: AppConstants.ScaledPixel[64],
    color: AppConstants.buttonColor,
  },
  wide: { alignSelf: 'stretch', marginTop: 22 },
});
