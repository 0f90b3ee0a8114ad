import type { ScreenTable } from '@/core/routes';

import type { ExpenseRequestView } from './types';

export const screens: ScreenTable = {};

declare module '@/core/routes' {
  interface RouteParams {
    /**
     * The claim to change; a new one without it. `OnBehalfOfId` is "1" for the user's own, "2" for one that somebody
     * else has raised, "3" for a part of a divided one. `callBack` hears of it once it is saved.
     */
    CREATE_EXPENSE:
      | { ExpenseId?: number; OnBehalfOfId?: string; expenseDetails?: ExpenseRequestView; callBack?: () => void }
      | undefined;
  }
}
