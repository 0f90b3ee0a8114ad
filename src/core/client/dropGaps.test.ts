/*
 * Checks that nulls leave just those lists that directly hold a record, by mending the given
 * answer in place.
 */
import { dropGaps } from './dropGaps';

test.each([
  [[null, { id: 1 }, null], [{ id: 1 }]],
  [{ recordsets: [null, [null, { days: [{ day: 1 }, null] }]] }, { recordsets: [null, [{ days: [{ day: 1 }] }]] }],
  [
    [0, null, 'text'],
    [0, null, 'text'],
  ],
  [null, null],
])('of %j is left %j', (answer, left) => {
  dropGaps(answer);
  expect(answer).toEqual(left);
});
