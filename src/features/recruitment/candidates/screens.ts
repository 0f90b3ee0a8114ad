import type { ScreenTable } from '@/core/routes';

export const candidateScreens: ScreenTable = {};
