import type { QuizCheckpoint, TrainingCompletionDetails, TrainingVideo } from '../types';

/** Nothing can be watched before the pre-assessment, if there is one. */
export const isBlocked = ({ PreAssesmentRequired, PreAssessmentEndDate }: TrainingCompletionDetails) =>
  !!PreAssesmentRequired && !PreAssessmentEndDate;

/** Which video comes up: the first one not completed, else the one after the current one. */
export function nextVideo(videos: TrainingVideo[], current?: number) {
  const open = videos.findIndex(({ IsCompleted }) => !IsCompleted);
  if (open >= 0) return open;
  return current === undefined ? 0 : (current + 1) % Math.max(1, videos.length);
}

/** Where the video was, in seconds, and when, in milliseconds. */
export interface Report {
  position: number;
  time: number;
}

/** Before the first second, so that a quiz can stand at the very beginning. */
export const beginning: Report = { position: -1, time: 0 };

const secondOf = ({ Threshold }: QuizCheckpoint) => parseInt(String(Threshold), 10);

export const inOrder = (checkpoints: QuizCheckpoint[]) =>
  checkpoints.filter(({ IsCompleted }) => !IsCompleted).sort((one, other) => secondOf(one) - secondOf(other));

/** The quiz whose second was played since the last report. What was skipped was not played. */
export function passedQuiz(pending: QuizCheckpoint[], last: Report, now: Report) {
  const elapsed = (now.time - last.time) / 1000;
  if (now.position - last.position > elapsed + 2) return undefined; // reports are up to a second early or late
  return pending.find((quiz) => secondOf(quiz) > last.position && secondOf(quiz) <= now.position);
}

/** Two quizzes at the same second count as one. */
export const without = (pending: QuizCheckpoint[], quiz: QuizCheckpoint) =>
  pending.filter((other) => secondOf(other) !== secondOf(quiz));

/** Where playback goes on after a quiz, so that the next one is not passed over. */
export const reportAt = (quiz: QuizCheckpoint, time: number): Report => ({ position: secondOf(quiz), time });
