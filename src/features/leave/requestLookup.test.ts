/*
 * Checks `fits` case by case: the days, the reason, the duration and the status can each rule a
 * listed row out.
 */
import { fits } from './requestLookup';

/**
 * The blank after the reason must not matter, and of the duration only `id` is compared.
 */
const wanted = { from: '2026-03-20', to: '2026-03-23', reason: 'Wedding ', duration: { id: 2, value: 'FH' } };
const leave = {
  Fromdate: '2026-03-20T00:00:00',
  Todate: '2026-03-23T00:00:00',
  Reason: 'Wedding',
  LeaveStatus: 'Pending',
};

// Rows without a duration still match, while `{}` fails at the latest on its missing reason.
test.each([
  [leave, true],
  [{ FromDate: leave.Fromdate, ToDate: leave.Todate, Reason: 'Wedding', requeststatus: 'Approved' }, true],
  [{ ...leave, Todate: leave.Fromdate }, false],
  [{ ...leave, Reason: 'Influenza' }, false],
  [{ ...leave, AttendanceDuration: 'First Half' }, true],
  [{ ...leave, AttendanceDuration: 'Second Half' }, false],
  [{ ...leave, LeaveStatus: 'Rejected' }, false],
  [{ ...leave, LeaveStatus: 'Pending Pullback' }, false],
  [{}, false],
])('whether %j is the request that is being sent: %s', (row, isSame) => {
  expect(fits(row, wanted)).toBe(isSame);
});
