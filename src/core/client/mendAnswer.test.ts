/*
 * Checks mending in place: nulls leave lists that hold records, and "0" becomes 0 under flag names
 * such as `IsTrainer`, while `Comment` keeps its text.
 */
import { mendAnswer } from './mendAnswer';

test.each([
  [[null, { id: 1 }, null], [{ id: 1 }]],
  [{ recordsets: [null, [null, { days: [{ day: 1 }, null] }]] }, { recordsets: [null, [{ days: [{ day: 1 }] }]] }],
  [
    [0, null, 'text'],
    [0, null, 'text'],
  ],
  [
    [{ IsTrainer: '0', PreAssesmentRequired: '0', IsApproved: '1', Comment: '0' }],
    [{ IsTrainer: 0, PreAssesmentRequired: 0, IsApproved: '1', Comment: '0' }],
  ],
  [null, null],
])('of %j is left %j', (answer, left) => {
  mendAnswer(answer);
  expect(answer).toEqual(left);
});
