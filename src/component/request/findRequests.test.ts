import { findRequests } from './findRequests';

const rows = [
  { by: 'Noor Aldermann', status: 'Pending', from: '2026-03-16T00:00:00' },
  { by: 'Noor Aldermann', status: '', from: '2026-04-01' },
  { by: '', status: 'Approved', from: '2026-03-16' },
];

test.each([
  ['PENDING ', 'DD MMM-YYYY', ['by'], [0]],
  ['16 mar', 'DD MMM-YYYY', ['by'], [0]],
  ['16-mar', 'DD MMM-YYYY', ['by'], []],
  ['mar-2026', 'DD MMM-YYYY', ['by'], [0]],
  ['mar-2026', 'DD MMM YYYY', ['by'], []],
  ['01 apr 2026', 'DD MMM YYYY', ['by'], [1]],
  ['noor', 'DD MMM YYYY', ['by', 'status'], [0]],
] as const)('"%s" with days as %s and %j required', (text, dayForm, required, found) => {
  const search = { fields: ['by', 'status'], days: ['from'], dayForm, required } as const;
  expect(findRequests(rows, search, text)).toEqual(found.map((i) => rows[i]));
});
