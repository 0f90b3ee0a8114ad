import { dotColour } from './StatusDot';

test.each([
  ['Pending', '#EBEB00'],
  ['Pullback pending', '#EBEB00'],
  ['Pullback Approved', 'green'],
  ['REJECTED', 'red'],
  ['Pullback', 'orange'],
  ['Cancelled', undefined],
  [undefined, undefined],
])('%s: %s', (status, colour) => expect(dotColour(status)).toBe(colour));
