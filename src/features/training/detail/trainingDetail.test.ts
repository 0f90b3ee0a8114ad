import type { TrainingDetailRecord } from '../types';
import { detailsOf, durationOf, durationText, offersOf } from './trainingDetail';

const today = '2026-03-11';
const training = (fields: Partial<TrainingDetailRecord>) =>
  ({
    TrainingTypeCD: 4002,
    SeatsAvailable: 0,
    NominationDetails: { NominationStartDate: '2026-03-20', NominationEndDate: '2026-03-11T08:00:00.000Z' },
    ...fields,
  }) as TrainingDetailRecord;
const approved = { IsTrainingAssigned: true, IsApproved: '1' };
const days = (FeedbackStartDate: string, FeedbackEndDate: string) => ({
  FeedbackDetails: { FeedbackStartDate, FeedbackEndDate },
});

test.each<[Partial<TrainingDetailRecord>, string]>([
  [{}, 'enroll'],
  [{ NominationDetails: { NominationStartDate: '', NominationEndDate: '2026-03-11T00:00:00.000Z' } }, ''],
  [{ NominationDetails: null }, ''],
  [{ IsTrainingAssigned: 1, IsApproved: 2 }, 'enroll'],
  [{ IsTrainingAssigned: 1, IsApproved: 0 }, 'unenroll'],
  [approved, 'unenroll certificate'],
  [{ ...approved, IsMandatory: 1 }, 'isFixed certificate'],
  [{ ...approved, IsStartedAttending: 1 }, 'isFixed certificate'],
  [{ ...approved, IsCancelled: 1, IsTrainer: 1, ...days('2026-03-11', '2026-03-11') }, ''],
  [{ IsTrainer: 1, NominationDetails: null, ...days('2026-03-11T00:00:00Z', '2026-03-11T00:00:00.000Z') }, 'feedback'],
  // Moments count by the device's days: both are early on the 11th.
  [{ IsTrainer: 1, NominationDetails: null, ...days('2026-03-01', '2026-03-10T23:00:00-10:00') }, 'feedback'],
  [{ NominationDetails: { NominationStartDate: '', NominationEndDate: '2026-03-10T23:00:00-10:00' } }, 'enroll'],
  [{ IsTrainingCompleted: 1, NominationDetails: null, ...days('2026-03-01', '2026-03-10') }, ''],
  [{ IsTrainingCompleted: 1, NominationDetails: null }, ''],
])('%p offers "%s"', (fields, offers) => {
  const found = Object.entries(offersOf(training(fields), today)).flatMap(([name, isOffered]) =>
    isOffered ? name : [],
  );
  expect(found.join(' ')).toBe(offers);
});

test.each<[Partial<TrainingDetailRecord>, unknown]>([
  [{ SeatsAvailable: 4 }, 4],
  [{}, undefined],
  [{ IsTrainingAssigned: 1, IsApproved: 2 }, 0],
  [{ IsTrainingAssigned: 1, IsApproved: 0, IsInWaitingList: true }, 'You are in waiting List'],
  [{ ...approved, SeatsAvailable: 4 }, undefined],
  [{ TrainingTypeCD: 4001, SeatsAvailable: 4 }, undefined],
])('%p says of its seats %p', (fields, seats) => {
  expect(detailsOf(training(fields)).find((item) => item && item[0] === 'Seats Available')).toEqual(
    seats === undefined ? undefined : ['Seats Available', seats],
  );
});

test('tells how long a training takes', () => {
  expect([90, 120, 45, 0].map(durationText)).toEqual(['1 hours 30 minutes', '2 hours ', '45 minutes', '']);
  const session = { SessionDate: '', StartTime: '', EndTime: '' };
  const TrainingSessionList = [60, 30].map((DurationInMins) => ({ ...session, DurationInMins }));
  expect(durationOf(training({ Duration: 5, TrainingSessionList }))).toBe(90);
  expect(durationOf(training({ Duration: 5, TrainingSessionList, TrainingTypeCD: '4003' }))).toBe(5);
});
