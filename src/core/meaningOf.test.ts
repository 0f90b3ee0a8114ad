import { meaningOf } from './meaningOf';

const claim = {
  Purpose: 'Fair',
  Phone: '049',
  Advance: false,
  Items: [{ Id: 7, Hours: 1.5 }, { Id: 8 }],
  Days: ['Mon', 'Tue'],
};

test.each<[change: object, isSame: boolean]>([
  [
    {
      Items: [
        { Id: 8, Hours: null },
        { Hours: '1.50', Id: '7' },
      ],
    },
    true,
  ],
  [{ Advance: '', Note: null, Count: '0', Receipts: [] }, true],
  [{ Items: [{ Id: 7, Hours: 1.25 }, { Id: 8 }] }, false],
  [{ Items: [{ Id: 7 }, { Id: 8, Hours: 1.5 }] }, false],
  [{ Items: [{ Id: 7, Hours: 1.5 }] }, false],
  [{ Days: ['Tue', 'Mon'] }, false],
  [{ Purpose: '' }, false],
  [{ Phone: '49' }, false],
  [{ Advance: true }, false],
])('%j leaves it the same: %s', (change, isSame) => {
  expect(meaningOf({ ...claim, ...change }) === meaningOf(claim)).toBe(isSame);
});
