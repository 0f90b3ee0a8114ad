import type { Person } from '../people';
import type { Firm } from '../state';
import type { Application } from './candidates';

type Part = 'requisition' | 'candidate' | 'interviews' | 'pay';
export type Works = (firm: Firm, me: Person, application: Application) => boolean;

/**
 * Who works with an application, and what they may read because of it. Each area adds those that it knows of:
 * `readers.push([(firm, me, application) => …, 'candidate', 'interviews'])`.
 */
export const readers: [works: Works, ...may: Part[]][] = [];

const readersOf =
  (part: Part): Works =>
  (firm, me, application) =>
    readers.some(([works, ...may]) => may.includes(part) && works(firm, me, application));

export const mayReadRequisition = readersOf('requisition');
export const mayReadCandidate = readersOf('candidate');
export const mayReadInterviews = readersOf('interviews');
export const mayReadPay = readersOf('pay');
