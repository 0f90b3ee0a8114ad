import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';

import type { OpenedInterview } from './types';

/** HR's interviews have a form of their own. */
export function openFeedback(interview: OpenedInterview, isHR: boolean) {
  if (isHR) RootNavigation.navigate(Routes.HRInterviewFeedback, { data: interview });
  else RootNavigation.navigate(Routes.TechnicalInterviewFeedback, { item: interview });
}
