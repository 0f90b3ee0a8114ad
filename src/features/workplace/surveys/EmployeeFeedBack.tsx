import { useEffect } from 'react';

import { Button } from '@/component/basic/Button';
import { EmptyList } from '@/component/list/EmptyList';
import { RowBoundary } from '@/component/list/RowBoundary';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { isAnswered } from '@/controls/answers/answerSheet';
import { DescriptiveAnswer } from '@/controls/answers/DescriptiveAnswer';
import { feedbackFormStyles } from '@/controls/answers/feedbackFormStyles';
import { QuestionCard } from '@/controls/answers/QuestionCard';
import { SingleChoiceAnswer } from '@/controls/answers/SingleChoiceAnswer';
import type { FeedbackQuestion } from '@/controls/answers/types';
import { useAnswerSheet } from '@/controls/answers/useAnswerSheet';
import { confirm, showAlert } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { recordsIn } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import { GetEmpSurveyQuestions, PostSubmitSurvey } from '../services';
import { NumberRangeRating } from './NumberRangeRating';
import { StarAnswers } from './StarAnswers';

/** One survey: to answer once, and to read what was answered. */
export function EmployeeFeedBack({ route: { params } }: Given<'EMPLOYEE_FEEDBACK'>) {
  const { SurveyId, Title } = params.cellData;
  const { record: survey, ...loading } = useRecord(() => GetEmpSurveyQuestions(SurveyId));
  const change = useChange(loading);
  const questions = recordsIn(survey?.QuestionList);
  const editable = questions.length > 0 && Number(survey?.IsSubmitted) === 0;
  const { userSelectedOptions: answers, leaveFreely, ...sheet } = useAnswerSheet(editable);

  const isTurnedAway = !loading.isLoading && !loading.failure && Number(survey?.IsParticipant) !== 1;
  useEffect(() => {
    if (!isTurnedAway) return;
    showAlert(
      'Thank you for your interest.',
      'You are not valid user for this survey. Kindly contact administrator for further details.',
      'OK',
      undefined,
      undefined,
      RootNavigation.goBack,
    );
  }, [isTurnedAway]);

  const [submit, isSending] = useAction(async () => {
    const isComplete = questions.every((question) => isAnswered(answers, question));
    const question = 'You have not answered all questions. Do you still want to submit survey ?';
    if (!isComplete && !(await confirm('Confirmation?', question))) return;
    const isDone = (now?: typeof survey) => Number(now?.IsSubmitted) === 1;
    await change(PostSubmitSurvey(SurveyId, answers), { isDone, reloads: false });
    leaveFreely();
    showAlert('Success', 'Survey submitted successfully.', 'Ok', undefined, undefined, RootNavigation.goBack);
    showAlert('submitted', '', 'OK');
  });

  const renderAnswers = (question: FeedbackQuestion) => {
    const given = { data: question, editable, answers };
    switch (Number(question.AnswerTypeCD)) {
      case 2003:
        return <DescriptiveAnswer {...given} {...sheet} />;
      case 2004:
        return (
          <SingleChoiceAnswer {...given} item={question} onSingleOptionSelected={sheet.handleSingleOptionSelected} />
        );
      case 2005:
        return <StarAnswers {...given} onStarRatingSelection={sheet.handleStarRatingSelection} />;
      case 2006:
        return <NumberRangeRating {...given} onNumberRangeRatingSelection={sheet.handleRangeRatingSelection} />;
      default:
        return null;
    }
  };

  return (
    <Screen header_title={Title}>
      {!questions.length && !isTurnedAway && <EmptyList list={loading} />}
      {questions.length > 0 && !isTurnedAway && (
        <KeyboardScroll bottomOffset={200} contentContainerStyle={feedbackFormStyles.form}>
          {questions.map((question, i) => (
            <RowBoundary key={question.SurveyQuestionID} row={question}>
              <QuestionCard number={i + 1} text={question.QuestionText}>
                {renderAnswers(question)}
              </QuestionCard>
            </RowBoundary>
          ))}
          {editable && <Button button_title="Submit" disabled={isSending} onPress={submit} />}
        </KeyboardScroll>
      )}
    </Screen>
  );
}
