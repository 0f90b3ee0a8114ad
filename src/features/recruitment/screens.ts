import type { ScreenTable } from '@/core/routes';

import { candidateScreens } from './candidates/screens';
import { hubScreens } from './hub/screens';
import { interviewScreens } from './interviews/screens';
import { requisitionScreens } from './requisitions/screens';

export const screens = {
  ...hubScreens,
  ...requisitionScreens,
  ...interviewScreens,
  ...candidateScreens,
} satisfies ScreenTable;
