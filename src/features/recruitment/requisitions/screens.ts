import type { ScreenTable } from '@/core/routes';

export const requisitionScreens: ScreenTable = {};
