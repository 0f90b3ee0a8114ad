import AppConstants from '@/core/AppConstants';

import { hasVideos } from '../card';
import type { AssessmentQuestion, TrainingRecord } from '../types';

/** What the first question and the training tell of the whole attempt. */
export function attemptOf(type: number, [first]: AssessmentQuestion[], training: TrainingRecord) {
  const isPre = type === AppConstants.CNST_PRE_ASSESSMENT_TYPE;
  const dates = isPre
    ? [first?.PreAssessmentStartDate, first?.PreAssessmentEndDate]
    : [first?.PostAssessmentStartDate, first?.PostAssessmentEndDate];
  const score = isPre ? first?.PreAssessmentScore : first?.PostAssessmentScore;
  const minutes = parseFloat(String(isPre ? training.PreAssesmentTime : training.PostAssesmentTime));
  return {
    isPre,
    minutes: minutes || 0,
    /** Otherwise no clock may end it. */
    isTimed: !Number.isNaN(minutes),
    isCompleted: dates.every((date) => !!date),
    score,
    isPassed: !isPre && Number(score ?? 0) >= Number(first?.PassingScore ?? 0),
  };
}

/** Videos can be watched at any time, and so their tests can be taken; others have a last day. */
export function mayStart(isPre: boolean, training: TrainingRecord) {
  if (training.IsTrainer) return false;
  if (hasVideos(training)) return true;
  return isPre
    ? !!training.PreAssesmentRequired && Number(training.CanIDoPreAssessment) === 1
    : !!training.PostAssesmentRequired && Number(training.CanIDoPostAssessment) === 1;
}
