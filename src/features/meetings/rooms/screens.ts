import type { ScreenTable } from '@/core/routes';

export const roomScreens: ScreenTable = {};
