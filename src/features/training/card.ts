import AppConstants from '@/core/AppConstants';

import type { TrainingRecord } from './types';

const { CNST_TRAINING_TYPE_ONLINE, CNST_TRAINING_TYPE_CLSROOM, CNST_TRAINING_TYPE_QUIZ } = AppConstants;

/** Whether it is learned from videos. */
export const hasVideos = ({ TrainingTypeCD }: Pick<TrainingRecord, 'TrainingTypeCD'>) =>
  [CNST_TRAINING_TYPE_ONLINE, CNST_TRAINING_TYPE_QUIZ].includes(Number(TrainingTypeCD));

export const isClassroom = ({ TrainingTypeCD }: Pick<TrainingRecord, 'TrainingTypeCD'>) =>
  Number(TrainingTypeCD) === CNST_TRAINING_TYPE_CLSROOM;

export const cancelled = { label: 'CANCELLED', color: AppConstants.rejectedTrainingsColor };

/** By `IsApproved`. */
const decisions: Record<string, { label: string; color: string }> = {
  0: { label: 'APPROVAL PENDING', color: AppConstants.pendingApprovalColor },
  1: { label: 'APPROVED', color: AppConstants.approvedTrainingsColor },
  2: { label: 'REJECTED', color: AppConstants.rejectedTrainingsColor },
};

/** How it stands with the user's place in a training that the firm offers. */
export function enrolmentStatus(training: TrainingRecord) {
  const { IsCancelled, IsTrainer, IsTrainingAssigned, IsApproved, IsInWaitingList } = training;
  if (IsCancelled) return cancelled;
  if (IsTrainer || !IsTrainingAssigned || !isClassroom(training)) return undefined;
  const decision = parseInt(String(IsApproved), 10);
  if (decision === 0 && IsInWaitingList) return { label: 'WAITING', color: AppConstants.isInWaitingListColor };
  return decisions[decision];
}

/** What the card of an own training offers. */
export function offersOf(training: TrainingRecord) {
  const takesPart = !training.IsCancelled && !training.IsTrainer;
  const isPreDone = !training.PreAssesmentRequired || !!training.PreAssessmentEndDate;
  const isPostOpen = hasVideos(training)
    ? training.EnablePostAssessment
    : isClassroom(training) && training.TrainingCompleted;
  return {
    play: hasVideos(training),
    preAssessment: takesPart && !!training.PreAssesmentRequired,
    postAssessment: takesPart && !!training.PostAssesmentRequired && isPreDone && !!isPostOpen,
    waiver:
      takesPart && !!training.TrainingInfo?.length && !!training.ShowWaiver && !!training.IsAttendanceMarkedForAll,
  };
}
