import type { QuizCheckpoint, TrainingVideo } from '../types';
import { beginning, inOrder, nextVideo, passedQuiz, reportAt, without, type Report } from './playlist';

test.each([
  ['the first one not completed', 'yes no no', 2, 1],
  ['the first one when it opens with all completed', 'yes yes', undefined, 0],
  ['the one after the current one when all are completed', 'yes yes', 0, 1],
  ['the first one after the last one', 'yes yes', 1, 0],
])('goes on with %s', (_, completed, current, next) => {
  const videos = completed.split(' ').map((one) => ({ IsCompleted: one === 'yes' }) as TrainingVideo);
  expect(nextVideo(videos, current)).toBe(next);
});

const quizAt = (Threshold: number | string, QuizNumber = 1, IsCompleted = 0) =>
  ({ Threshold, QuizNumber, IsCompleted }) as QuizCheckpoint;
const at = (position: number, time = position): Report => ({ position, time: 1000 * time });

test.each([
  ['at its second', '24', at(23.2), at(24.2), true],
  ['when reports drift over its second', 24, at(23.99), at(25), true],
  ['at the very beginning', 0, beginning, at(0.4), true],
  ['not before', 24, at(22.9), at(23.9), false],
  ['not again', 24, at(24), at(25), false],
  ['not when it was skipped', 24, at(3, 3), at(60, 4), false],
  ['when the page was in the background meanwhile', 24, at(3), at(60), true],
])('starts a quiz %s', (_, second, last, now, starts) => {
  expect(!!passedQuiz([quizAt(second)], last, now)).toBe(starts);
});

test('asks quizzes one after the other, those of one second only once', () => {
  const all = inOrder([quizAt(5, 3), quizAt('4', 1), quizAt(4, 2), quizAt(1, 4, 1)]);
  const first = passedQuiz(all, at(3.9), at(5.1))!;
  expect(first.QuizNumber).toBe(1);
  expect(passedQuiz(without(all, first), reportAt(first, 5100), at(6.1))?.QuizNumber).toBe(3);
});
