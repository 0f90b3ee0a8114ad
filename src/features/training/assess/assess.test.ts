import type { AssessmentQuestion, QuestionOption, TrainingRecord } from '../types';
import { choose, isChosen, type Choice } from './answers';
import { attemptOf, mayStart } from './assessment';

const choice = (question: number, option: number): Choice => ({ question, option });
const before = [choice(1, 11), choice(2, 21), choice(2, 22)];

test.each([
  ['replaces the only answer', choice(1, 12), true, [choice(2, 21), choice(2, 22), choice(1, 12)]],
  ['keeps the only answer', choice(1, 11), true, [choice(2, 21), choice(2, 22), choice(1, 11)]],
  ['adds one of several answers', choice(2, 23), false, [...before, choice(2, 23)]],
  ['takes one of several answers back', choice(2, 21), false, [choice(1, 11), choice(2, 22)]],
])('a choice %s', (_, made, isOnlyOne, after) => expect(choose(before, made, isOnlyOne)).toEqual(after));

test('shows an earlier answer until there is a new one', () => {
  const earlier = { OptionID: 31, EmpSelectedOption: 1 } as QuestionOption;
  expect(isChosen(before, 3, earlier)).toBe(true);
  expect(isChosen([...before, choice(3, 32)], 3, earlier)).toBe(false);
});

const [pre, post] = [5001, 5002];
const training = (own: Partial<TrainingRecord>) =>
  ({
    TrainingTypeCD: 4002,
    IsTrainer: 0,
    PreAssesmentRequired: true,
    PostAssesmentRequired: true,
    ...own,
  }) as TrainingRecord;

test.each([
  ['an online training at any time', pre, { TrainingTypeCD: '4001', CanIDoPreAssessment: 0 }, true],
  ['a classroom training in time', pre, { CanIDoPreAssessment: 1 }, true],
  ['a classroom training too late', post, { CanIDoPreAssessment: 1, CanIDoPostAssessment: 0 }, false],
  ['a training of their own', post, { IsTrainer: true, CanIDoPostAssessment: 1 }, false],
])('people start the test of %s: %s', (_, type, own, may) => expect(mayStart(type === pre, training(own))).toBe(may));

test.each([
  ['a post-assessment with just enough', post, 50, true],
  ['a post-assessment with less', post, 49, false],
  ['no pre-assessment', pre, 100, false],
])('congratulates on %s', (_, type, score, isPassed) => {
  const first = { PassingScore: 50, PreAssessmentScore: score, PostAssessmentScore: score } as AssessmentQuestion;
  expect(attemptOf(type, [first], training({})).isPassed).toBe(isPassed);
});

test.each([
  [null, false],
  ['', false],
  [0, true],
  ['30', true],
])('a time of %j has a clock: %s', (PreAssesmentTime, isTimed) => {
  expect(attemptOf(pre, [], training({ PreAssesmentTime })).isTimed).toBe(isTimed);
});
