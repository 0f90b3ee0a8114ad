import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';

import { CommentBox } from './CommentBox';

test('a press closes the keyboard of an iPhone, whose return key begins a new line', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  render(<CommentBox />);
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  expect(dismiss).toHaveBeenCalled();
});
