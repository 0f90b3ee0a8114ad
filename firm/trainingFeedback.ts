/*
 * Serves the feedback form of a training and stores the answers. Both endpoints go through
 * attended, which admits people who have completed the training and its trainers. Answers are kept
 * in course.feedback under the person's id; a second submission is refused, and the form shows the
 * stored choices again.
 */
import type { AnswerEntry } from '@/controls/answers/types';
import type { TrainingFeedbackForm } from '@/features/training/feedback/types';

import { placeOf } from './courses';
import { refuse, training } from './kit';
import type { Person } from './people';
import type { Firm } from './state';
import { courseOf, isCompleted } from './training';

/** The kind of answer, the question, and what there is to choose from. */
const questions: [type: number, text: string, ...options: string[]][] = [
  [2001, 'Was the pace right for you?', 'Too slow', 'Just right', 'Too fast'],
  [
    2002,
    'What would you like more of?',
    'Examples from our own contracts',
    'Time to practise in pairs',
    'Reading to take home',
  ],
  [2003, 'What will you do differently from now on?', ''],
  [2004, 'Would you recommend this training?', 'Yes', 'No'],
  [2005, 'How many stars do you give?', '5 stars', '4 stars', '3 stars', '2 stars', '1 star'],
  [2006, 'How useful was it for your work?', 'Rating 5', 'Rating 4', 'Rating 3', 'Rating 2', 'Rating 1'],
];
/**
 * Ids follow the order of the questions, 301 to 306, so moving a question would attach stored
 * answers to another one.
 */
const idOf = (index: number) => 301 + index;

/** The training, when this person may say something about it. */
function attended(firm: Firm, me: Person, id: number | string) {
  const course = courseOf(firm, id);
  // A trainer needs no place in the training: isCompleted is false without one, and the second
  // test lets the trainer in.
  const mayAnswer = isCompleted(course, placeOf(course, me)) || course.trainers.includes(me.id);
  return mayAnswer ? course : refuse(403, 'You have not completed this training.');
}

training.as('main').get('training/getTrainingFeedbackQList', ({ firm, me, query }): TrainingFeedbackForm => {
  const answers = attended(firm, me, query.trid).feedback[me.id] ?? [];
  return {
    QuestionList: questions.map(([AnswerTypeCD, QuestionText, ...options], i) => ({
      FeedbackID: idOf(i),
      QuestionID: i + 1,
      QuestionText,
      AnswerTypeCD,
      Options: options.map((OptionText, place) => {
        const answer = answers.find(({ feedbackId, optionId }) => feedbackId === idOf(i) && optionId === place + 1);
        // Types above 2004 list their best option first, so their sequence runs backwards: '5
        // stars' gets 5 and '1 star' gets 1. The others count up from 1.
        return {
          OptionID: place + 1,
          OptionText,
          OptionSequence: AnswerTypeCD > 2004 ? options.length - place : place + 1,
          EmpSelectedOption: answer ? 1 : 0,
          EmpAnswerText: answer?.optionText ?? null,
        };
      }),
    })),
  };
});

training.as('secure').post('training/submitFeedbackDetails', ({ firm, me, body }) => {
  const course = attended(firm, me, body.trainingId);
  const options: AnswerEntry[] = body.options;
  if (me.id in course.feedback) refuse(409, 'You have already given your feedback.');
  // Undoes idOf: 306 gives index 5, while 307 gives 6, where there is no question. One unknown id
  // refuses the whole submission before anything is stored.
  if (options.some(({ feedbackId }) => !questions[feedbackId - idOf(0)])) refuse(400, 'There is no such question.');
  course.feedback[me.id] = options;
  return { Message: 'Saved.' };
});
