import { Routes, type ScreenTable } from '@/core/routes';
import type { Id } from '@/core/types';

import type { ApprovedTravelRequest, ExpenseRequestSummary, ExpenseRequestView, ExpenseSummaryItem } from './types';

export const screens = {
  [Routes.Expense]: () => (require('./lists/ExpenseScreen') as typeof import('./lists/ExpenseScreen')).ExpenseScreen,
  [Routes.ExpenseDetails]: () =>
    (require('./details/ExpenseDetailsScreen') as typeof import('./details/ExpenseDetailsScreen')).ExpenseDetailsScreen,
  [Routes.CreateExpense]: () =>
    (require('./claim/CreateExpenseScreen') as typeof import('./claim/CreateExpenseScreen')).CreateExpenseScreen,
  [Routes.AssociatedExpense]: () =>
    (require('./claim/AssociatedExpenseScreen') as typeof import('./claim/AssociatedExpenseScreen'))
      .AssociatedExpenseScreen,
  [Routes.AddExpense]: () =>
    (require('./item/AddExpenseScreen') as typeof import('./item/AddExpenseScreen')).AddExpenseScreen,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    /**
     * The list to begin with, by its place among those that the user has, and what of the team's is wanted: with
     * `shouldFilter`, only claims that are not settled yet.
     */
    EXPENSE: { currentpage?: number; shouldFilter?: boolean; filterType?: string; from?: string } | undefined;
    EXPENSE_DETAILS: { itemDetails: Pick<ExpenseRequestSummary, 'ExpenseId'> };
    /**
     * The claim to change; a new one without it. `OnBehalfOfId` is "1" for the user's own, "2" for one that somebody
     * else has raised, "3" for a part of a divided one. `callBack` hears of it once it is saved.
     */
    CREATE_EXPENSE:
      | { ExpenseId?: number; OnBehalfOfId?: string; expenseDetails?: ExpenseRequestView; callBack?: () => void }
      | undefined;
    /** A journey, or as much as is known of it. */
    ASSOCITED_EXPENSE: { selectedAssociatedTravelData?: Partial<ApprovedTravelRequest> } | undefined;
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
