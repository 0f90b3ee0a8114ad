import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';

import { PageShown } from '@/core/PageShown';

import { AnchoredDropdown } from './AnchoredDropdown';
import { MultiSelectDropdown } from './MultiSelectDropdown';
import { SearchableDropdown, type SearchableDropdownHandle } from './SearchableDropdown';
import { SelectAllDropdown } from './SelectAllDropdown';
import { SelectOrEnterDropdown } from './SelectOrEnterDropdown';

interface Leave {
  code: string | number;
  name: string;
}

const leaves = ['Earned Leave', 'Sick Leave', 'Leave Without Pay', 'Optional Holiday'].map((name, code) => ({
  code,
  name,
}));
const common = {
  defaultText: 'Leave Type',
  rowKeyExtractor: (leave: Leave) => leave.code,
  rowValueExtractor: (leave: Leave) => leave.name,
};

beforeEach(() => jest.useFakeTimers());

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const press = (role: 'button' | 'radio' | 'checkbox', name: string) =>
  fireEvent.press(screen.getByRole(role, { name }));
const listed = () => leaves.map((leave) => leave.name).filter((name) => screen.queryByRole('radio', { name }));

test('a pick closes the list at once and is reported with its place 200 ms later', () => {
  const picked = jest.fn();
  render(
    <AnchoredDropdown {...common} options={leaves} selected={{ code: '1', name: 'Sick' }} onSelectItem={picked} />,
  );
  press('button', 'Leave Type, Sick');
  expect(screen.getByRole('radio', { name: 'Sick Leave' })).toBeChecked(); // though its key is a number
  press('radio', 'Leave Without Pay');
  expect(listed()).toEqual([]);
  wait(199);
  expect(picked).not.toHaveBeenCalled();
  wait(1);
  expect(picked.mock.calls).toEqual([[leaves[2], 2]]);
});

test.each([
  ['is disabled', { disabled: true }],
  ['has no options', { options: [] }],
])('a field that %s does not open', (_case, props) => {
  render(<AnchoredDropdown {...common} options={leaves} selected={{}} onSelectItem={jest.fn()} {...props} />);
  press('button', 'Leave Type');
  expect(listed()).toEqual([]);
});

test('a search survives a redraw of the form, and a text that fits nothing leaves the last matches', () => {
  const form = () => (
    <SearchableDropdown
      {...common}
      options={leaves.map((leave) => ({ ...leave }))}
      selected={{}}
      searchKey="name"
      searchPlaceHolder="Search"
      onSelectItem={jest.fn()}
    />
  );
  render(form());
  press('button', 'Leave Type');
  fireEvent.changeText(screen.getByLabelText('Search'), 'sick');
  fireEvent.changeText(screen.getByLabelText('Search'), 'sickness');
  screen.rerender(form());
  expect(listed()).toEqual(['Sick Leave']);
  expect(screen.getByLabelText('Search')).toHaveProp('value', 'sickness');

  press('radio', 'Sick Leave');
  expect(screen.getByRole('button', { name: 'Leave Type, Sick Leave' })).toBeVisible(); // before it is reported
});

test.each<[string, { isInView?: boolean; disabled?: boolean; isVoiceCommand?: boolean }, string[], unknown[]]>([
  ['sick', {}, [], [[leaves[1], 0]]],
  ['leave', {}, ['Earned Leave', 'Sick Leave', 'Leave Without Pay'], []],
  ['leave', { isInView: false }, [], []],
  ['nothing', {}, [], []],
  ['sick', { disabled: true }, [], []],
  ['sick', { isVoiceCommand: false }, [], []],
])(
  'the spoken word "%s" with %o lists %j and picks %j',
  (searchValue, { isInView, ...props }, expectedRows, expectedPicks) => {
    const picked = jest.fn();
    const dropdown = createRef<SearchableDropdownHandle>();
    const voice = { searchKey: 'name', isVoiceCommand: true, searchValue, ref: dropdown } as const;
    render(
      <PageShown value={isInView ?? true}>
        <SearchableDropdown {...common} {...voice} options={leaves} selected={{}} onSelectItem={picked} {...props} />
      </PageShown>,
    );
    act(() => dropdown.current!.filterOptions());
    expect(listed()).toEqual(expectedRows);
    wait(200);
    expect(picked.mock.calls).toEqual(expectedPicks);
  },
);

test('several choices: all, none, one more, one less', () => {
  const told = jest.fn();
  function Form() {
    const [chosen, setChosen] = useState<Leave[]>([]);
    const store = (list: Leave[]) => {
      told(list.map((leave) => leave.code));
      setChosen(list);
    };
    return <SelectAllDropdown {...common} options={leaves} selectedItems={chosen} onSelectItem={store} />;
  }
  render(<Form />);
  press('button', 'Leave Type');
  for (const row of ['Select All', 'Unselect All', 'Sick Leave', 'Earned Leave', 'Sick Leave']) press('checkbox', row);
  expect(told.mock.calls.map(([codes]) => codes)).toEqual([[0, 1, 2, 3], [], [1], [1, 0], [0]]);
  expect(screen.getByRole('button', { name: 'Leave Type, 1 Item Selected' })).toBeVisible();
});

test('after a search, the row for all adds and takes away only what is found', () => {
  const told = jest.fn();
  function Form() {
    const [chosen, setChosen] = useState<Leave[]>([leaves[3]]);
    const store = (list: Leave[]) => {
      told(list.map((leave) => leave.code));
      setChosen(list);
    };
    return <SelectAllDropdown {...common} canSearch options={leaves} selectedItems={chosen} onSelectItem={store} />;
  }
  render(<Form />);
  press('button', 'Leave Type, 1 Item Selected');
  fireEvent.changeText(screen.getByPlaceholderText('Leave Type'), 'EARNED');
  wait(300);
  for (const row of ['Select All', 'Unselect All', 'Select All']) press('checkbox', row);
  expect(told.mock.calls.map(([codes]) => codes)).toEqual([[3, 0], [3], [3, 0]]);
});

test('in a tree a row takes along what is listed below it, and nothing above it', () => {
  const told = jest.fn();
  function Form() {
    const [chosen, setChosen] = useState<Leave[]>([]);
    const store = (list: Leave[]) => {
      told(list.map((leave) => leave.code));
      setChosen(list);
    };
    const branchOf = (leave: Leave) => (leave === leaves[0] ? leaves.slice(0, 3) : [leave]);
    return (
      <SelectAllDropdown
        {...common}
        {...{ branchOf }}
        canSearch
        options={leaves}
        selectedItems={chosen}
        onSelectItem={store}
      />
    );
  }
  render(<Form />);
  press('button', 'Leave Type');
  for (const row of ['Sick Leave', 'Earned Leave', 'Sick Leave', 'Earned Leave']) press('checkbox', row);
  fireEvent.changeText(screen.getByPlaceholderText('Leave Type'), 'EARNED');
  wait(300);
  expect(screen.queryByRole('checkbox', { name: 'Sick Leave' })).toBeNull();
  press('checkbox', 'Earned Leave');
  press('checkbox', 'Select All');
  expect(told.mock.calls.map(([codes]) => codes)).toEqual([[1], [1, 0, 2], [0, 2], [], [0], [0, 1, 2, 3]]);
});

test('a search among several choices keeps the last matches, without the row for all', () => {
  render(
    <MultiSelectDropdown {...common} options={leaves} selectedItems={[]} searchKey="name" onSelectItem={jest.fn()} />,
  );
  press('button', 'Leave Type');
  const counts = ['sick', 'sickness', ''].map((text) => {
    fireEvent.changeText(screen.getByLabelText('Search'), text);
    return screen.getAllByRole('checkbox').length;
  });
  expect(counts).toEqual([1, 1, 5]);
});

test('what the list lacks can be typed, and only what was picked shows in the field', () => {
  const told = jest.fn();
  const typed = jest.fn();
  const skills = [
    { id: 1, name: 'JavaScript' },
    { id: 2, name: 'SQL' },
  ];
  function Form() {
    const [skill, setSkill] = useState<(typeof skills)[0]>();
    const store = (item: (typeof skills)[0], index: number) => {
      told(item, index);
      setSkill(item);
    };
    return (
      <SelectOrEnterDropdown
        defaultText="Skill"
        options={skills}
        selected={skill}
        onSelectItem={store}
        onChangeText={typed}
        searchKey="name"
        objectKeys={{ keyName: 'name', keyId: 'id' }}
        rowKeyExtractor={({ id }) => id}
        rowValueExtractor={({ name }) => name}
      />
    );
  }
  render(<Form />);
  press('button', 'Skill');
  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'SQL');
  expect(screen.getAllByRole('radio')).toHaveLength(1);
  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'Java');
  expect(screen.getByRole('radio', { name: 'JavaScript' })).toBeVisible();
  fireEvent(screen.getByPlaceholderText('Search'), 'submitEditing'); // closes it, as the cross does
  expect(screen.getByRole('button', { name: 'Skill' })).toBeVisible();

  press('button', 'Skill');
  fireEvent.changeText(screen.getByPlaceholderText('Search'), ' Java ');
  press('radio', 'Java');
  wait(200);
  expect(told.mock.calls).toEqual([[{ id: -1, name: 'Java' }, 1]]);
  expect(typed).toHaveBeenCalledWith('Java');
  expect(screen.getByRole('button', { name: 'Skill, Java' })).toBeVisible();
});
