/*
 * Checks that a given filter wins over the role, and that an empty or absent one falls back to it.
 */
import { statusToAsk } from './statusToAsk';

test.each([
  ['Ready For Process', 'Manager', 'Submitted'],
  ['inprocess', 'Recruiter', 'inprocess'],
  ['', 'RECRUITER', 'Submitted'],
  [undefined, 'Manager', 'Sent For Shortlisting'],
])('opened with the filter %j by a %s, the board asks for "%s"', (filter, role, status) => {
  expect(statusToAsk(filter, role)).toBe(status);
});
