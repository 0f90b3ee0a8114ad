import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { Sections } from './Sections';

function Remarks() {
  const [text, setText] = useState('');
  return <TextInput aria-label="Remarks" value={text} onChangeText={setText} />;
}

test('a section opens in 400 ms, and keeps what was typed while it is closed', () => {
  jest.useFakeTimers();
  render(<Sections sections={[{ key: 1, title: 'Comments', render: () => <Remarks /> }]} />);
  const header = screen.getByRole('button', { name: 'Comments', expanded: false });
  const press = () => {
    fireEvent.press(header);
    act(() => jest.advanceTimersByTime(450));
  };
  expect(screen.queryByLabelText('Remarks')).toBeNull();

  press();
  expect(header).toBeExpanded();
  fireEvent.changeText(screen.getByLabelText('Remarks'), 'good with people');
  press();
  expect(screen.queryByLabelText('Remarks')).toBeNull();
  press();
  expect(screen.getByLabelText('Remarks')).toHaveProp('value', 'good with people');
});

test('a screen opens and closes sections itself; one without content cannot be opened', () => {
  const onChange = jest.fn();
  const sections = [
    { key: 'a', title: 'Travel', render: () => <Remarks /> },
    { key: 'b', title: 'Food', render: () => <Remarks /> },
    { key: 'c', title: 'Total' },
  ];
  render(<Sections sections={sections} open={['a']} onChange={onChange} />);
  const expanded = () => screen.getAllByRole('button').map((header) => header.props.accessibilityState.expanded);
  expect(expanded()).toEqual([true, false]);
  fireEvent.press(screen.getByRole('button', { name: 'Food' }));
  expect(onChange).toHaveBeenCalledWith(['a', 'b']);
  expect(expanded()).toEqual([true, false]);
  screen.rerender(<Sections sections={sections} open={['b']} onChange={onChange} />);
  expect(expanded()).toEqual([false, true]);
});
