import type { ScreenTable } from '@/core/routes';

import { dayScreens } from './day/screens';
import { periodScreens } from './periods/screens';

export const screens = { ...dayScreens, ...periodScreens } satisfies ScreenTable;
