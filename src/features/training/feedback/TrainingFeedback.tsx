import { Button } from '@/component/basic/Button';
import { EmptyList } from '@/component/list/EmptyList';
import { RowBoundary } from '@/component/list/RowBoundary';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { isAnswered, isSaved } from '@/controls/answers/answerSheet';
import { DescriptiveAnswer } from '@/controls/answers/DescriptiveAnswer';
import { feedbackFormStyles } from '@/controls/answers/feedbackFormStyles';
import { QuestionCard } from '@/controls/answers/QuestionCard';
import { SingleChoiceAnswer } from '@/controls/answers/SingleChoiceAnswer';
import type { FeedbackQuestion } from '@/controls/answers/types';
import { useAnswerSheet } from '@/controls/answers/useAnswerSheet';
import { showAlert, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useAction } from '@/core/sending/useAction';
import { recordsIn, useList } from '@/core/useList';

import { GetFeedbackQuestions, PostSubmitFeedback } from './services';

/** Kinds of answers: one option, several, a text, one option. */
const answerable = [2001, 2002, 2003, 2004];
const stars = 2005;

/** The questions of the form, which has none with stars. */
async function load(trainingId: number): Promise<FeedbackQuestion[]> {
  const { payload } = await GetFeedbackQuestions(trainingId);
  return recordsIn(payload?.QuestionList)
    .filter(({ AnswerTypeCD }) => Number(AnswerTypeCD) !== stars)
    .map((question) => ({
      ...question,
      Options: recordsIn(question.Options),
      SurveyQuestionID: question.FeedbackID,
    }));
}

/** What somebody thinks of a training: to answer once, and to read later. */
export function TrainingFeedback({ route: { params } }: Given<'TRAINING_FEEDBACK'>) {
  const { trainingId, isFeedbackSubmitted = 0, isTrainer = 0 } = params;
  const questions = useList(() => load(trainingId));
  const editable = Number(isFeedbackSubmitted) === 0;
  const { userSelectedOptions: answers, leaveFreely, ...sheet } = useAnswerSheet(editable);

  const sendOnce = useSendOnce('sending');
  const [submit, isSending] = useAction(async () => {
    const asked = questions.rows.filter(
      ({ AnswerTypeCD, Options }) => answerable.includes(Number(AnswerTypeCD)) && Options.length,
    );
    if (!asked.every((question) => isAnswered(answers, question))) {
      return showFlashMessage('Please answer all questions.');
    }
    await sendOnce(
      answers,
      () => PostSubmitFeedback(trainingId, isTrainer, answers),
      async () => (await load(trainingId)).some(hasSavedAnswer),
    );
    leaveFreely();
    showAlert('Success', 'Feedback submitted successfully.', 'Ok', undefined, undefined, RootNavigation.goBack);
  });

  const renderAnswers = (question: FeedbackQuestion) => {
    const given = { data: question, item: question, editable, answers };
    switch (Number(question.AnswerTypeCD)) {
      case 2001:
      case 2004:
        return <SingleChoiceAnswer {...given} onSingleOptionSelected={sheet.handleSingleOptionSelected} />;
      case 2002:
        return <SingleChoiceAnswer {...given} isMultiple onSingleOptionSelected={sheet.handleMultipleOptionSelected} />;
      case 2003:
        return <DescriptiveAnswer {...given} handleDescriptiveOption={sheet.handleDescriptiveOption} />;
      default:
        return null;
    }
  };

  return (
    <Screen header_title="Feedback Form">
      {questions.rows.length ? (
        <KeyboardScroll bottomOffset={200} contentContainerStyle={feedbackFormStyles.form}>
          {questions.rows.map((question, i) => (
            <RowBoundary key={question.SurveyQuestionID} row={question}>
              <QuestionCard number={i + 1} text={question.QuestionText}>
                {renderAnswers(question)}
              </QuestionCard>
            </RowBoundary>
          ))}
          {editable && <Button button_title="Submit" disabled={isSending} onPress={submit} />}
        </KeyboardScroll>
      ) : (
        <EmptyList list={questions} />
      )}
    </Screen>
  );
}

const hasSavedAnswer = ({ Options }: FeedbackQuestion) =>
  Options.some((option) => isSaved(option) || !!option.EmpAnswerText);
