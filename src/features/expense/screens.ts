import { Routes, type ScreenTable } from '@/core/routes';
import type { Id } from '@/features/travel/types';

import type { ExpenseRequestView, ExpenseSummaryItem } from './types';

export const screens: ScreenTable = {
  [Routes.AddExpense]: () =>
    (require('./item/AddExpenseScreen') as typeof import('./item/AddExpenseScreen')).AddExpenseScreen,
};

declare module '@/core/routes' {
  interface RouteParams {
    /**
     * The claim to change; a new one without it. `OnBehalfOfId` is "1" for the user's own, "2" for one that somebody
     * else has raised, "3" for a part of a divided one. `callBack` hears of it once it is saved.
     */
    CREATE_EXPENSE:
      | { ExpenseId?: number; OnBehalfOfId?: string; expenseDetails?: ExpenseRequestView; callBack?: () => void }
      | undefined;
    /** Is handed the item to change, if it is not a new one, and hands back what was entered. */
    ADD_EXPENSE: {
      expense?: ExpenseSummaryItem;
      isAdvance: boolean;
      /** The items of the claim so far, the one to change included. */
      arrSummary: ExpenseSummaryItem[];
      /** Of the claimant, whose limits hold. */
      gradeId: number;
      buName: string;
      onBehalfOfId?: string;
      /** The claim's `RequestStatus`. */
      status?: string;
      callBack?: (item: ExpenseSummaryItem) => void;
      /** Told at once: the receipt is gone, whether or not the item is saved. */
      onDocumentDeleted?: (documentId: Id) => void;
    };
  }
}
