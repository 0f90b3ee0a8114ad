import { formatDate, type Zone } from '@/core/dates';

/** Where a date's day is read: one that comes as midnight is that day everywhere, whatever zone stands behind it. */
export const dayZone = (date: string | null | undefined): Zone =>
  formatDate(date, 'HHmmss', 'written') === '000000' ? 'written' : 'device';
