import { ticked } from './MultiSelectField';

test.each([
  [[], ''],
  [['Family'], 'Family'],
  [['Family', 'Way to work'], '2 items checked'],
  [['Family', 'Way to work', 'Other'], 'All items checked'],
])('with %j ticked, the field reads "%s"', (chosen, text) => {
  expect(ticked(chosen, 3)).toBe(text);
});
