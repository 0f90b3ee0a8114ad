import { fireEvent, render, screen } from '@testing-library/react-native';

import { SearchSelectField } from './SearchSelectField';

const people = ['Ilse Marquardt', 'Kwame Bessong'].map((FullName, i) => ({ EmployeeId: i + 1, FullName }));
const field = { label: 'Participants', options: people, uniqueKey: 'EmployeeId', searchKey: 'FullName' } as const;
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const pick = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));

test('several picks: nobody is added twice, and a pick can be removed', () => {
  const onChange = jest.fn();
  const stored = [{ EmployeeId: '1' as unknown as number, FullName: 'Ilse Marquardt' }];
  render(<SearchSelectField several {...field} addTitle="Add More" value={stored} onChange={onChange} />);
  press('Add More');
  pick('Ilse Marquardt');
  expect(onChange).not.toHaveBeenCalled();
  pick('Kwame Bessong');
  expect(onChange).toHaveBeenLastCalledWith([stored[0], people[1]]);
  expect(screen.queryByRole('radio')).toBeNull();
  press('Remove Ilse Marquardt');
  expect(onChange).toHaveBeenLastCalledWith([]);
});

test('one pick stays in view while its list is missing, and a press loads the list again', () => {
  const [onChange, reload] = [jest.fn(), jest.fn()];
  render(
    <SearchSelectField {...field} options={[]} onPressEmpty={reload} value={people[0]} canRemove onChange={onChange} />,
  );
  press('Participants, Ilse Marquardt');
  expect(reload).toHaveBeenCalled();
  press('Remove Ilse Marquardt');
  expect(onChange).toHaveBeenCalledWith(null);
});
