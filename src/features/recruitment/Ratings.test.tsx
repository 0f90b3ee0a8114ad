import { fireEvent, render, screen } from '@testing-library/react-native';

import { Ratings } from './Ratings';

const scale = [
  { id: 11, words: 'Beginner' },
  { id: '12', words: 'Good' },
  { id: 13, words: 'Expert' },
];
const common = { label: 'SQL', arrRatingDetails: scale, position: 'id', description: 'words' } as const;

test('a press rates, and a press on the present rating takes it away', () => {
  const told = jest.fn();
  render(<Ratings {...common} value={12} onRatingSelected={(value) => told(value)} />);
  expect(screen.getByRole('radio', { name: '2 of 3, Good' })).toBeChecked();
  fireEvent.press(screen.getByRole('radio', { name: '2 of 3, Good' }));
  fireEvent.press(screen.getByRole('radio', { name: '3 of 3, Expert' }));
  expect(told.mock.calls).toEqual([[0], [13]]);
});

test.each([
  ['12', 'SQL: 2 of 3, Good'],
  [null, 'SQL: not rated'],
  [0, 'SQL: not rated'],
])('the rating %j reads "%s"', (value, words) => {
  render(<Ratings {...common} value={value} />);
  expect(screen.getByLabelText(words)).toBeVisible();
});
