import type { ServiceResult } from '@/core/types';
import { useList } from '@/core/useList';

/** What a field of a form lets choose from. It is kept up to date unseen; why it did not come is said to who waits. */
export const useChoices = <Row>(load: (overlay: boolean) => Promise<ServiceResult<Row[]>>) =>
  useList(({ isQuiet, isAfterChange }) => load(!isQuiet && !isAfterChange), { onFocus: true });
