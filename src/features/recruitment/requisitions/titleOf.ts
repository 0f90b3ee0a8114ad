import { inParts } from '@/core/text/format';

import type { RRSDetailRow } from './types';

/** Number and title, such as "215-Purchasing_Contract Law_Contract Specialist". */
export const titleOf = ({ RRSNumber, RRSTitle }: Pick<RRSDetailRow, 'RRSNumber' | 'RRSTitle'>) =>
  `${RRSNumber}-${inParts(RRSTitle)}`;
