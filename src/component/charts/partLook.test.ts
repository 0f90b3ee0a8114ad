import { partLook } from './partLook';

test('numbers are dark where white would be too faint, and pale parts have an edge', () => {
  const colours = ['#b92300', 'red', '#ff6461', '#edf107', '#ededed'].map(partLook);
  expect(colours.map(({ text }) => text)).toEqual(['#fff', '#fff', '#1d1d29', '#1d1d29', '#1d1d29']);
  expect(colours.map(({ edge }) => !!edge)).toEqual([false, false, false, false, true]);
});
