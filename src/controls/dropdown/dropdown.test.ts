import { labelOf, listHeight, matching, placeUnder, summary } from './dropdown';

const field = { left: 16, top: 100, width: 358, height: 56 };
const phone = { width: 390, height: 844 };

test.each([
  ['under its field', 100, 150, 156],
  ['as far up as it must near the lower edge', 700, 150, 844 - 30 - 150],
  ['at the upper edge when it is too high', 700, 820, 30],
])('a list opens %s', (_case, top, height, expected) => {
  expect(placeUnder({ ...field, top }, height, phone)).toEqual({ left: 16, top: expected, width: 358, height });
});

test('the list of a narrow field is wide enough to read, and inside the window', () => {
  expect(placeUnder({ ...field, left: 274, width: 100 }, 150, phone)).toMatchObject({ left: 174, width: 200 });
});

test('the rows that a screen gives a height of its own make the list as high', () => {
  expect(listHeight(3, [{ height: 35 }])).toBe(3 * 35 + 12);
});

test.each([
  ['', ['Earned Leave', 'C++ (new)', null]],
  ['LEAVE ', ['Earned Leave']],
  ['+ (', ['C++ (new)']],
  ['none', []],
])('a search for "%s" takes the text as it is typed', (text, expected) => {
  const items = [{ name: 'Earned Leave' }, { name: 'C++ (new)' }, { name: null }];
  expect(matching(items, 'name', text).map((item) => item.name)).toEqual(expected);
});

test.each([
  [0, 4, ''],
  [1, 4, '1 Item Selected'],
  [2, 4, '2 Items Selected'],
  [4, 4, 'All Items Selected'],
  [1, 1, 'All Items Selected'],
])('%d of %d choices read "%s"', (chosen, all, text) => expect(summary(chosen, all)).toBe(text));

test('an empty record is no choice: nobody is asked for its label; a number is one', () => {
  const extractors = { rowKeyExtractor: () => '', rowValueExtractor: (item: { year: number }) => item.year.toFixed() };
  const choices = { options: [{ year: 2026 }], ...extractors };
  expect([{}, null, undefined, { year: 2026 }].map((item) => labelOf(item, choices))).toEqual(['', '', '', '2026']);
  expect(labelOf(2026, { options: [2026], rowKeyExtractor: Number, rowValueExtractor: String })).toBe('2026');
});
