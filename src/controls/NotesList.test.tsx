import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { NotesList } from './NotesList';

const line = (id: number, by: number, text: string) => ({ id, by, name: '', date: '', text });
const show = (...rows: ReturnType<typeof line>[]) => (
  <NotesList
    list={{ rows } as any}
    noteOf={(row: ReturnType<typeof line>) => row}
    talk={{ me: 1, other: '2', when: () => '09:30', sendAgain: () => {} }}
  />
);

test('a screen reader tells whose line it is, and says one that comes from the other', () => {
  const said = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const lines = [line(3, 1, 'Fine'), line(2, 2, 'In the lift'), line(1, 2, 'Hello')];
  const { rerender } = render(show(lines[2]));
  expect(screen.queryByText('You')).toBeNull();
  expect(said).not.toHaveBeenCalled();
  rerender(show(...lines.slice(1)));
  rerender(show(...lines));
  expect(said.mock.calls.map(([text]) => text)).toEqual(['In the lift']);
  expect(screen.getByText('You')).toBeOnTheScreen();
});
