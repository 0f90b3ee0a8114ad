import type { ScreenTable } from '@/core/routes';

import { chatScreens } from './chat/screens';
import { roomScreens } from './rooms/screens';

export const screens = { ...chatScreens, ...roomScreens } satisfies ScreenTable;
