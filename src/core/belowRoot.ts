import type { LookupItem } from './types';

/** What can be picked from a firm's list: its roots only name the groups. */
export const belowRoot = <Row extends Pick<LookupItem, 'LookupParentId'>>(rows: Row[]) =>
  rows.filter(({ LookupParentId }) => Number(LookupParentId) !== 0);
