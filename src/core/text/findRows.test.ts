import { findRows } from './findRows';

test.each([
  ['AN', [1, 2, 3]],
  ['dang d’souza', [3]], // as iPhones write it, and without the accents
  ['20 ', [0, 1]], // keyboards add a blank after a word that they suggest
  ['', [0, 1, 2, 3, 4]],
  ['isik lukasz', [4]],
  ['ışık', [4]],
  ['nobody', []],
])('"%s" finds the rows %j', (text, places) => {
  const rows = [
    { name: 'Ilse', number: 1020 },
    { name: 'Joan', number: 2030 },
    { name: 'Ann', number: null },
    { name: "Đặng D'Souza", number: 7 },
    { name: 'IŞIK Łukasz', number: 8 },
  ];
  expect(findRows(rows, ['number', 'name'], text)).toEqual(places.map((i) => rows[i]));
});
