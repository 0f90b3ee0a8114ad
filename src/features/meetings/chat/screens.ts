import type { ScreenTable } from '@/core/routes';

export const chatScreens: ScreenTable = {};
