import type { ScreenTable } from '@/core/routes';

export const interviewScreens: ScreenTable = {};
