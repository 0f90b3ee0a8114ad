import type { ServiceResult } from '@/core/types';
import { useList } from '@/core/useList';
import { useToday } from '@/core/useToday';

/** What a field of a form lets choose from. It loads and is kept up to date unseen. */
export const useChoices = <Row>(load: () => Promise<ServiceResult<Row[]>>) =>
  useList(load, { of: useToday(), onFocus: true, isUnseen: true }); // balances grow while the form stays open
