/*
 * Checks the labels, texts and colours that tableOf makes of small columns, once with a first unit
 * that has a plain name and once with one that begins with a digit.
 */
import { tableOf } from './tableOf';

const column = (RALabel: string, ...RAValues: (string | number | null)[]) => ({ RALabel, RAValues });

test('units are coloured by where they work, the other columns each in their own', () => {
  const units = { ...column('Units', 'Yard', 'Fleet', null), BULocationValues: ['ONSITE', 'OFFSHORE', null] };
  const table = tableOf(
    [units, column('a', 1, null, 3), column('b'), column('c'), column('d'), column('Further')],
    'Division',
  );
  expect(table.map(({ label }) => label)).toEqual([
    'Division',
    'Billable',
    'Fixed Price',
    'Non Billable',
    'Total',
    'Further',
  ]);
  // With a plain name first, every unit begins its palette again: green for ONSITE, blue for the
  // rest, null included.
  expect(table[0].cells).toEqual([
    { text: 'Yard', color: 'green' },
    { text: 'Fleet', color: 'blue' },
    { text: '--', color: 'blue' },
  ]);
  expect(table[1].cells.map(({ text }) => text)).toEqual(['1', '--', '3']);
  expect(table.slice(1, 5).map(({ color }) => color)).toEqual(['green', 'red', 'purple', 'blue']);
});

test('units that begin with a digit have the same colours each time', () => {
  const units = {
    ...column('Units', '3rd Yard', 'Fleet', 'Quay'),
    BULocationValues: ['ONSITE', 'OFFSHORE', 'OFFSHORE'],
  };
  // Nothing begins again here: the first column itself takes blue, Fleet and Quay go on with green
  // and red, and the next column gets purple.
  const draw = () =>
    tableOf([units, column('a', 1)], 'Unit').map(({ color, cells }) => [color, cells.map((cell) => cell.color)]);
  expect(draw()).toEqual([
    ['blue', ['green', 'green', 'red']],
    ['purple', [undefined]],
  ]);
  expect(draw()).toEqual(draw());
});
