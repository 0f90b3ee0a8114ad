import { allowedKinds } from './hub';

const all = ['Leave', 'Attendance Regularization', 'Work From Home', 'Optional Holiday', 'Request Comp-Off'];

test.each([
  [all, true, 'Leave, AR, WFH, OP Holiday, Comp Off'],
  [all, false, 'Leave, AR, WFH, Comp Off'],
  [['Request Comp-Off', 'Leave'], true, 'Leave, Comp Off'],
  [['Travel'], true, ''],
  [[], false, 'Leave, AR, WFH, Comp Off'],
  [[], true, 'Leave, AR, WFH, Comp Off, OP Holiday'],
])('with the tabs %j (years of optional holidays: %s): %s', (tabOptions, hasYears, titles) => {
  expect(
    allowedKinds(tabOptions, hasYears)
      .map(({ title }) => title)
      .join(', '),
  ).toBe(titles);
});
