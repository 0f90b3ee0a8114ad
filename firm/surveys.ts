import type { Dayjs } from 'dayjs';

import type { AnswerEntry, FeedbackQuestion } from '@/controls/answers/types';
import type { SurveyListItem, SurveyQuestionSet } from '@/features/workplace/types';

import { day, newId, perFirm, refuse, stamp, survey as service } from './kit';
import { people, type Person } from './people';
import type { Firm } from './state';
import { waiting } from './waiting';

/** Its type, its text and what there is to choose from. */
type Question = [type: number, text: string, ...options: string[]];

interface Survey {
  id: number;
  title: string;
  from: Dayjs;
  until: Dayjs;
  status: string;
  /** Whether it can no longer be opened. */
  isExpired?: boolean;
  /** Who may answer it; everybody when missing. */
  takesPart?: (person: Person) => boolean;
  questions: Question[];
  /** By the person's id. */
  answers: Map<number, AnswerEntry[]>;
}

// The highest comes first, as the service has them.
const stars = ['Five Stars', 'Four Stars', 'Three Stars', 'Two Stars', 'One Star'];
const numbers = Array.from({ length: 10 }, (_, i) => `Rating ${10 - i}`);

const homeOffice: Question[] = [
  [2004, 'How many days a week would you like to work from home?', 'None', 'One or two', 'Three or more'],
  [2005, 'How well do you reach each other?', ...stars],
  [2004, 'Which of these do you miss most at home?', 'A desk', 'A large screen', 'A headset'],
  [2003, 'What would make it easier for you?', ''],
];
const canteen: Question[] = [
  [2005, 'How do you like the new lunch menu?', ...stars],
  [2006, 'Would you bring a guest to the canteen?', ...numbers],
  [2004, 'When do you usually eat?', 'Before noon', 'Between noon and one', 'Later'],
  [2003, 'What is missing?', ''],
];
const safety: Question[] = [
  [2004, 'Do you know the way out?', 'Yes', 'No'],
  [2006, 'How safe do you feel?', ...numbers],
];

/** The answer that chooses an option by its place. */
const chosen = (questions: Question[], i: number, option: number, optionText?: string): AnswerEntry => ({
  feedbackId: i + 1,
  optionId: option + 1,
  answerTypeCd: questions[i][0],
  optionText,
});

const surveys = perFirm((): Survey[] => [
  {
    id: 51,
    title: 'Working from Home',
    from: day(-9),
    until: day(16),
    status: 'Open',
    questions: homeOffice,
    answers: new Map(),
  },
  {
    id: 52,
    title: 'Canteen and Kitchens',
    from: day(-2),
    until: day(9),
    status: 'Open',
    questions: canteen,
    answers: new Map([
      [
        people.noor.id,
        [
          chosen(canteen, 0, 1),
          chosen(canteen, 1, 2),
          chosen(canteen, 2, 1),
          chosen(canteen, 3, 0, 'Soup in winter, and a place outside where one can sit when the sun is out.'),
        ],
      ],
    ]),
  },
  {
    id: 53,
    title: 'How we welcome new colleagues in their first hundred days',
    from: day(-23),
    until: day(20),
    status: 'Open',
    takesPart: ({ role }) => role === 'HR',
    questions: safety,
    answers: new Map(),
  },
  {
    id: 54,
    title: 'Safety in the Warehouse',
    from: day(-58),
    until: day(-33),
    status: 'Closed',
    questions: safety,
    answers: new Map([[people.noor.id, [chosen(safety, 0, 0), chosen(safety, 1, 3)]]]),
  },
  {
    id: 55,
    title: 'Company Day',
    from: day(-190),
    until: day(-172),
    status: 'Expired',
    isExpired: true,
    questions: safety,
    answers: new Map(),
  },
]);

const isOver = ({ until }: Survey) => until.isBefore(day());
const mayAnswer = (one: Survey, person: Person) => one.takesPart?.(person) ?? true;

const waitsFor = (person: Person) => (one: Survey) =>
  !isOver(one) && mayAnswer(one, person) && !one.answers.has(person.id);

waiting('Survey', 'Confidential Survey Request', (firm, person) =>
  firm.userConfig.HomeScreen?.AllowedOptions?.includes('Survey') ? surveys(firm).filter(waitsFor(person)).length : 0,
);

service.get('survey/getEmployeeParticipationList', ({ firm }): SurveyListItem[] =>
  surveys(firm).map(({ id, title, from, until, status, isExpired }) => ({
    SurveyId: id,
    Title: title,
    StartDate: stamp(from),
    EndDate: stamp(until),
    Status: status,
    ViewLink: isExpired ? '' : `survey/${id}?visit=${newId()}`,
  })),
);

const surveyOf = (firm: Firm, id: number | string) =>
  surveys(firm).find((one) => String(one.id) === String(id)) ?? refuse(404, 'There is no such survey.');

/** Options have the same ids in each question. */
function questionOf([type, text, ...options]: Question, i: number, answers: AnswerEntry[] = []): FeedbackQuestion {
  const own = answers.filter(({ feedbackId }) => feedbackId === i + 1);
  const isRating = type === 2005 || type === 2006;
  return {
    SurveyQuestionID: i + 1,
    QuestionText: text,
    AnswerTypeCD: String(type), // some services write codes as text
    Options: options.map((OptionText, place) => ({
      OptionID: place + 1,
      OptionText,
      OptionSequence: isRating ? options.length - place : place + 1,
      EmpSelectedOption: own.some(({ optionId }) => optionId === place + 1) ? 1 : 0,
      EmpAnswerText: type === 2003 ? (own[0]?.optionText ?? '') : null,
    })),
  };
}

service.get('survey/GetEmpSurveyQuestions', ({ firm, me, query }): SurveyQuestionSet => {
  const one = surveyOf(firm, query.surveyId);
  const answers = one.answers.get(me.id);
  return {
    IsParticipant: mayAnswer(one, me) ? 1 : 0,
    IsSubmitted: answers || isOver(one) ? 1 : 0,
    QuestionList: mayAnswer(one, me) ? one.questions.map((question, i) => questionOf(question, i, answers)) : [],
  };
});

service.as('secure').post('survey/submitSurvey', ({ firm, me, body }) => {
  const one = surveyOf(firm, body.surveyId);
  if (!mayAnswer(one, me)) refuse(403, 'You have no part in this survey.');
  if (isOver(one)) refuse(409, 'This survey is closed.');
  if (one.answers.has(me.id)) refuse(409, 'You have already answered this survey.');
  one.answers.set(me.id, body.options);
  return { Message: 'Thank you for your answers.' };
});
