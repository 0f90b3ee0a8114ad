/*
 * Checks the lookups that decide what a user gets to see, first against the untouched store and
 * then against a state passed in, and the strict comparison of ids.
 */
import { allows, getBuLabel, hasMenu, isAllowedClaim } from './access';
import { sameId } from './sameId';
import { store } from './store';

test('what the firm and the role show', () => {
  expect([allows('Leaves'), hasMenu('Survey'), getBuLabel()]).toEqual([false, false, 'Business Unit']);

  // A copy with three parts replaced; the store itself stays as it was, so the order of the tests
  // doesn't matter.
  const state = {
    ...store.getState(),
    userConfig: { HomeScreen: { AllowedOptions: ['Leaves'] } },
    menuOptions: [{ MenuName: 'Leave &amp; Attendance' }],
    customLabel: { BusinessUnit: 'Division' },
  };
  expect([allows('Leaves', state), allows('Leave', state)]).toEqual([true, false]);
  expect([hasMenu('Leave &amp; Attendance', state), hasMenu('Leave', state)]).toEqual([true, false]);
  expect(getBuLabel(state)).toBe('Division');
  // An empty label counts as none.
  expect(getBuLabel({ ...state, customLabel: { BusinessUnit: '' } })).toBe('Business Unit');
});

test('a claim is held only under its exact code', () => {
  expect(['TE016', 'te016'].map((claim) => isAllowedClaim([{ CID: 'TE016' }], claim))).toEqual([true, false]);
});

// A leading zero makes another id, and two missing ids don't match.
test.each([
  [7, '7', true],
  ['07', 7, false],
  [0, '', false],
  [undefined, undefined, false],
])('ids %j and %j are the same: %s', (a, b, same) => {
  expect(sameId(a, b)).toBe(same);
});
