import type { RRSDetailRow } from './types';

/** Number and title, such as "215-Purchasing_Contract Law_Contract Specialist", which breaks between its parts. */
export const titleOf = ({ RRSNumber, RRSTitle }: Pick<RRSDetailRow, 'RRSNumber' | 'RRSTitle'>) =>
  `${RRSNumber}-${RRSTitle ?? ''}`.replaceAll('_', '_\u200b');
