import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { TabPages } from './TabPages';

const page = (title: string) => ({ key: title, title, render: () => <Note title={title} /> });

function Note({ title }: { title: string }) {
  const [text, setText] = useState('');
  return <TextInput aria-label={`Note on ${title}`} value={text} onChangeText={setText} />;
}

test('a page is created when it is first seen, keeps what was typed, and stays shown when a page comes before it', () => {
  const changed = jest.fn();
  const tabs = (...titles: string[]) => <TabPages start={1} onChange={changed} pages={titles.map(page)} />;
  render(tabs('Leave', 'Comp Off'));
  fireEvent.changeText(screen.getByLabelText('Note on Comp Off'), 'worked on Sunday');
  expect(screen.queryByLabelText('Note on Leave')).toBeNull();

  screen.rerender(tabs('Leave', 'OP Holiday', 'Comp Off'));
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('Comp Off');
  expect(changed).not.toHaveBeenCalled();

  fireEvent.press(screen.getByRole('button', { name: 'Leave' }));
  expect(changed.mock.calls).toEqual([[0]]);
  expect(screen.getByLabelText('Note on Leave')).toBeVisible();
  expect(screen.getByLabelText('Note on Comp Off', { includeHiddenElements: true })).toHaveProp(
    'value',
    'worked on Sunday',
  );
});
