import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';

import type { OpenedInterview } from './types';

/** HR's interviews have a form of their own. */
export function openFeedback({ Interviewid, rrsid, CandidateMappingID, mode }: OpenedInterview, isHR: boolean) {
  // What was typed is kept for the same parameters: the rest of the row, such as its status, may be another one later.
  const interview = { Interviewid, rrsid, CandidateMappingID, mode };
  if (isHR) RootNavigation.navigate(Routes.HRInterviewFeedback, { data: interview });
  else RootNavigation.navigate(Routes.TechnicalInterviewFeedback, { item: interview });
}
