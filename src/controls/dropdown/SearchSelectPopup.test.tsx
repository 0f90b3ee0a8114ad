import { fireEvent, render, screen } from '@testing-library/react-native';

import { isEmailAddress } from '../emailAddress';
import { SearchSelectPopup } from './SearchSelectPopup';

const people = ['Ilse Marquardt', 'Kwame Bessong'].map((FullName, i) => ({ EmployeeId: i + 1, FullName }));

test('each opening starts afresh; a redraw changes nothing; whoever is typed and not listed gets an id of his own', () => {
  const clicked = jest.fn();
  const popup = (visible = true) => (
    <SearchSelectPopup
      visible={visible}
      options={people.map((person) => ({ ...person }))}
      selected={[{ EmployeeId: 2, FullName: '' }]}
      searchKey="FullName"
      uniqueKey="EmployeeId"
      keyExtractor={(person) => person.EmployeeId}
      valueExtractor={(person) => person.FullName}
      rowClicked={clicked}
      cancelClicked={jest.fn()}
      canAddNewItem
    />
  );
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search'), text);
  const pick = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));

  render(popup());
  expect(screen.getByRole('radio', { name: 'Kwame Bessong' })).toBeChecked();
  type('ILSE');
  screen.rerender(popup());
  expect(screen.getAllByRole('radio')).toHaveLength(1);
  pick('Ilse Marquardt');

  type('jane@firm');
  pick('jane');
  expect(screen.getByRole('alert')).toHaveTextContent('Enter valid email address');
  type('jane@firm.com '); // as phones paste it
  expect(screen.queryByRole('alert')).toBeNull();
  pick('jane');
  pick('jane');

  const outsiders = clicked.mock.calls.slice(1).map(([person]) => person);
  expect(clicked.mock.calls[0]).toEqual([people[0], 0]);
  expect(outsiders[0]).toMatchObject({ name: 'jane', FullName: 'jane', EmailAddress: 'jane@firm.com' });
  expect(new Set([1, 2, ...outsiders.map((person) => person.EmployeeId)]).size).toBe(4);

  screen.rerender(popup(false));
  screen.rerender(popup());
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  expect(screen.getByLabelText('Search')).toHaveProp('value', '');
});

test.each([
  ['jane@firm.com', true],
  ["o'brien+hr@mail.firm-1.co.in.", true],
  ['"jane\\"doe"@firm.com', true],
  ['jürgen@büro.de', true],
  ['jane@firm', false],
  ['jane@firm.c0', false],
  ['jane@firm.1com', false],
  ['jane@-firm.com', false],
  ['jane..doe@firm.com', false],
  ['.jane@firm.com', false],
  ['jane doe@firm.com', false],
  ['@firm.com', false],
  ['jane@doe@firm.com', false],
  [`${'a.'.repeat(50_000)}@`, false],
  [`a@${'a.1'.repeat(50_000)}`, false],
  [`"${'\\a'.repeat(50_000)}@a.b`, false],
])('%.30s is an e-mail address: %s', (text, expected) => expect(isEmailAddress(text)).toBe(expected));
