import type { DetailColumn } from '@/component/request/DetailColumns';
import { dayOf, dayZone, formatDate, readDate, type Zone } from '@/core/dates';
import { recordsIn } from '@/core/useList';

import { hasVideos, isClassroom } from '../card';
import type { TrainingDetailRecord } from '../types';

/** "1 hours 30 minutes", "2 hours " */
export function durationText(minutes: number) {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  return (hours > 0 ? `${hours} hours ` : '') + (rest > 0 ? `${rest} minutes` : '');
}

/** In minutes: the length of the videos, or of all sessions together. */
export const durationOf = (training: TrainingDetailRecord) =>
  hasVideos(training)
    ? Number(training.Duration ?? 0)
    : recordsIn(training.TrainingSessionList).reduce(
        (sum, { DurationInMins }) => sum + (Number(DurationInMins) || 0),
        0,
      );

export const dayText = (date: string | null | undefined, zone: Zone = 'device') =>
  formatDate(date, 'Do MMM YYYY', zone);
/** From day to day; a line ends only between them. */
const windowText = (from: string, to: string) =>
  `${dayText(from).replaceAll(' ', '\u00a0')} to ${dayText(to).replaceAll(' ', '\u00a0')}`;
export const timeText = (time: string | null | undefined) => formatDate(time, 'hh:mm A', 'UTC');

const isEnrolled = ({ IsTrainingAssigned }: TrainingDetailRecord) => Number(IsTrainingAssigned) > 0;
const decision = ({ IsApproved }: TrainingDetailRecord) => parseInt(String(IsApproved), 10);
/** Has a place, or waits for one. */
export const hasPlace = (training: TrainingDetailRecord) => isEnrolled(training) && decision(training) !== 2;

/** What is told of free seats, once more for those who want one. */
function seatsText(training: TrainingDetailRecord) {
  if (!isClassroom(training)) return null;
  const isIn = isEnrolled(training);
  if (isIn ? decision(training) === 2 : training.SeatsAvailable > 0) return training.SeatsAvailable;
  return isIn && decision(training) === 0 && training.IsInWaitingList ? 'You are in waiting List' : null;
}

export function detailsOf(training: TrainingDetailRecord): (DetailColumn | false)[] {
  const { NominationDetails: enrolment, FeedbackDetails: feedback } = training;
  const seats = seatsText(training);
  return [
    ['Training Id', training.CustomTrainingId],
    ['Name', training.Title],
    ['Category', training.TraningCategory],
    ['Skill Level', training.SkillLevel],
    ['Duration', durationText(durationOf(training))],
    training.SeatsAvailable > 0 && ['Available Seats', training.SeatsAvailable],
    (training.Location ?? null) !== null && ['Location', training.Location],
    ['Enrollment Window', enrolment ? windowText(enrolment.NominationStartDate, enrolment.NominationEndDate) : ''],
    !!feedback?.FeedbackStartDate && [
      'Feedback Window',
      windowText(feedback.FeedbackStartDate, feedback.FeedbackEndDate),
    ],
    seats !== null && ['Seats Available', seats],
  ];
}

/** What the user can do with the training today. */
export function offersOf(training: TrainingDetailRecord, today: string) {
  const { IsCancelled, IsMandatory, IsStartedAttending, FeedbackDetails, NominationDetails } = training;
  const isIn = hasPlace(training);
  const isFixed = !!IsMandatory || Number(IsStartedAttending) === 1;
  const { FeedbackStartDate: first, FeedbackEndDate: last } = FeedbackDetails ?? {};
  const enrolmentEnd = NominationDetails?.NominationEndDate;
  const zone = dayZone(enrolmentEnd);
  return {
    enroll: !IsCancelled && !isIn && readDate(enrolmentEnd, zone).isAfter(readDate(today, zone)),
    unenroll: !IsCancelled && isIn && !isFixed,
    /** Has a place and cannot leave it. */
    isFixed: !IsCancelled && isIn && isFixed,
    certificate: !IsCancelled && decision(training) === 1,
    feedback:
      !IsCancelled &&
      (!!training.IsTrainer || !!training.IsTrainingCompleted) &&
      dayOf(first, 'device') <= dayOf(today, 'written') &&
      dayOf(last, 'device') >= dayOf(today, 'written'),
  };
}
