import { enrolmentStatus, offersOf } from './card';
import type { TrainingRecord } from './types';

const training = (fields: Partial<TrainingRecord>) => ({ TrainingTypeCD: 4002, ...fields }) as TrainingRecord;

const place = { IsTrainingAssigned: 1, IsApproved: 0 };
test.each<[Partial<TrainingRecord>, string | undefined]>([
  [place, 'APPROVAL PENDING'],
  [{ ...place, IsInWaitingList: true }, 'WAITING'],
  [{ ...place, IsApproved: '1' }, 'APPROVED'],
  [{ ...place, IsApproved: 2, IsInWaitingList: 1 }, 'REJECTED'],
  [{ ...place, IsApproved: null }, undefined],
  [{ IsApproved: 1 }, undefined],
  [{ ...place, IsTrainer: 1 }, undefined],
  [{ ...place, TrainingTypeCD: '4001' }, undefined],
  [{ TrainingTypeCD: 4001, IsCancelled: 1, IsTrainer: 1 }, 'CANCELLED'],
])('the state of a place in %p is %s', (fields, label) => {
  expect(enrolmentStatus(training(fields))?.label).toBe(label);
});

const tests = { PreAssesmentRequired: true, PostAssesmentRequired: 1 };
const missed = { TrainingInfo: [{}], ShowWaiver: 1, IsAttendanceMarkedForAll: true };
test.each<[Partial<TrainingRecord>, string]>([
  [{ ...tests, TrainingCompleted: 1 }, 'preAssessment'],
  [{ ...tests, TrainingCompleted: 1, PreAssessmentEndDate: '2026-03-02' }, 'preAssessment postAssessment'],
  [{ PostAssesmentRequired: 1, EnablePostAssessment: 1 }, ''],
  [{ TrainingTypeCD: '4001', PostAssesmentRequired: 1, TrainingCompleted: 1 }, 'play'],
  [{ TrainingTypeCD: 4003, PostAssesmentRequired: 1, EnablePostAssessment: 1 }, 'play postAssessment'],
  [{ TrainingTypeCD: 4001, ...tests, ...missed, IsCancelled: 1 }, 'play'],
  [missed, 'waiver'],
  [{ ...missed, TrainingInfo: [] }, ''],
  [{ ...missed, ...tests, IsTrainer: true }, ''],
])('the card of %p offers "%s"', (fields, offers) => {
  const found = Object.entries(offersOf(training(fields))).flatMap(([name, isOffered]) => (isOffered ? name : []));
  expect(found.join(' ')).toBe(offers);
});
