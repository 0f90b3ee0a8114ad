import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { FlatList, Text } from 'react-native';

import { banners } from '@/core/messages';
import { useList, type List } from '@/core/useList';

import { SearchableAccordionList, type AccordionList } from './SearchableAccordionList';

jest.useFakeTimers(); // the platform's list draws further rows later

interface Row {
  id: number;
  name: string;
  number?: string | number;
}

const rowsOf = (count: number): Row[] => Array.from({ length: count }, (_, i) => ({ id: i + 1, name: `Row ${i + 1}` }));

const list = (rows: readonly Row[], rest: Partial<Parameters<typeof SearchableAccordionList<Row>>[0]> = {}) => (
  <SearchableAccordionList
    sections={rows}
    keyword="id"
    showSearch
    searchBy={['name', 'number']}
    renderHeader={(row) => <Text>{row.name}</Text>}
    renderContent={(row) => <Text>Details of {row.name}</Text>}
    {...rest}
  />
);

const shown = () => (screen.UNSAFE_getByType(FlatList<Row>).props.data as Row[]).map((row) => row.name);
const reachEnd = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
const open = () => screen.queryAllByText(/^Details of/).map((text) => text.props.children.join(''));
const search = (text: string) => {
  fireEvent.changeText(screen.getByPlaceholderText('Search'), text);
  fireEvent.press(screen.getByRole('button', { name: 'Search' }));
};

test('shows ten more rows at each end, and opens one at a time', () => {
  const ref = createRef<AccordionList>();
  render(list(rowsOf(25), { ref }));
  const counts = [shown().length];
  for (let i = 0; i < 3; i++) {
    reachEnd();
    counts.push(shown().length);
  }
  expect(counts).toEqual([10, 20, 25, 25]);

  fireEvent.press(screen.getByText('Row 3'));
  expect(open()).toEqual(['Details of Row 3']);
  fireEvent.press(screen.getByText('Row 5'));
  expect(open()).toEqual(['Details of Row 5']);
  act(() => ref.current!.handleHeader(4));
  expect(open()).toEqual([]);
});

test('finds rows by the first field, then by the others', () => {
  const rows = [
    { id: 1, name: 'Ilse', number: 'AN-1' },
    { id: 2, name: 'Kwame', number: 0 },
    { id: 3, name: 'Noor', number: 'MH-20' },
    { id: 4, name: 'Joan', number: 'AN-2' },
    { id: 5, name: 'Ann' },
  ];
  render(list(rows));
  fireEvent.press(screen.getByText('Noor'));
  for (const [text, found] of [
    ['an', ['Joan', 'Ann', 'Ilse']],
    ['20 ', ['Noor']],
    ['0', ['Noor']],
    ['nobody', []],
  ] as const) {
    search(text);
    expect(shown()).toEqual(found);
    expect(open()).toEqual([]);
  }
  expect(screen.getByText('No records found.')).toBeVisible();

  search('');
  expect(banners.all()).toMatchObject([{ text: 'Please enter search text' }]);
  expect(shown()).toEqual([]);
  fireEvent.press(screen.getByRole('button', { name: 'Reset' }));
  expect(shown()).toHaveLength(5);
});

test('begins again only when the rows are others and the open one is gone', () => {
  const rows = rowsOf(12);
  render(list(rows));
  search('row 1');
  const found = ['Row 1', 'Row 10', 'Row 11', 'Row 12'];
  fireEvent.press(screen.getByText('Row 10'));

  const copies = rows.map((row) => ({ ...row }));
  screen.rerender(list(copies));
  expect(shown()).toEqual(found);
  expect(open()).toEqual(['Details of Row 10']);

  copies[0].number = 'changed where it is';
  screen.rerender(list([...copies]));
  expect(shown()).toEqual(found);

  const fresh = [...rowsOf(13)].reverse().map((row) => ({ ...row, id: String(row.id) as unknown as number }));
  screen.rerender(list(fresh));
  expect(shown()).toEqual(['Row 13', 'Row 12', 'Row 11', 'Row 10', 'Row 1']);
  expect(open()).toEqual(['Details of Row 10']);

  screen.rerender(list(fresh.filter(({ name }) => name !== 'Row 10')));
  expect(shown()).toHaveLength(10);
  expect(open()).toEqual([]);
  expect(screen.getByPlaceholderText('Search')).toHaveProp('value', '');
});

test('tells rows apart that came with the same id', () => {
  render(list([...rowsOf(2), ...rowsOf(1)]));
  const { data, keyExtractor } = screen.UNSAFE_getByType(FlatList<Row>).props;
  expect(new Set((data as Row[]).map(keyExtractor!)).size).toBe(3);
});

test('ends the search when its bar is hidden', () => {
  const rows = rowsOf(5);
  render(list(rows));
  search('row 1');
  expect(shown()).toEqual(['Row 1']);
  screen.rerender(list(rows, { showSearch: false }));
  expect(shown()).toHaveLength(5);
  screen.rerender(list(rows));
  expect(screen.getByPlaceholderText('Search')).toHaveProp('value', '');
});

test('asks the screen for page 2 first, and shows whatever it is given', () => {
  const fetchNextData = jest.fn();
  const paging = { useAPIPagination: true, fetchNextData };
  render(list([], paging)); // an empty list is at its end
  reachEnd();
  screen.rerender(list(rowsOf(20), paging));
  reachEnd();
  screen.rerender(list(rowsOf(40), paging));
  reachEnd();
  expect(fetchNextData.mock.calls).toEqual([[2], [3]]);
  expect(shown()).toHaveLength(40);

  fireEvent.press(screen.getByText('Row 2'));
  screen.rerender(list(rowsOf(60), paging));
  expect(open()).toEqual(['Details of Row 2']);
  screen.rerender(list(rowsOf(60).slice(1), paging));
  expect(open()).toEqual(['Details of Row 2']);
  screen.rerender(list(rowsOf(60).slice(2), paging));
  expect(open()).toEqual([]);
});

test('says by itself how it stands with its rows, and shows those that can be drawn', async () => {
  const reload = jest.fn();
  const given = {
    rows: [] as Row[],
    isLoading: true,
    isRefreshing: false,
    failure: null,
    reload,
  } as unknown as List<Row>;
  const of = (state: Partial<List<Row>>) => list([], { sections: undefined, list: { ...given, ...state } });
  render(of({}));
  expect(screen.getByPlaceholderText('Search')).toBeVisible();
  expect(screen.queryByText(/^No records/)).toBeNull();

  screen.rerender(of({ isLoading: false, failure: { type: 'FAILURE', payload: {} } }));
  expect(screen.getByText('This could not be loaded.')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(reload).toHaveBeenCalledTimes(1);

  screen.rerender(of({ isLoading: false }));
  expect(screen.getByText('No records to display')).toBeVisible();

  screen.rerender(of({ isLoading: false, rows: rowsOf(2), failure: { type: 'FAILURE', payload: {} } }));
  search('zzzz');
  expect(screen.getByText('No records found.')).toBeVisible();

  jest.spyOn(console, 'error').mockImplementation(() => {}); // React tells of the row that fails
  const onPressRow = jest.fn();
  const renderHeader = (row: Row) => <Text>{row.name.trim()}</Text>;
  const rows = [
    { id: 1, name: 7 as unknown as string },
    { id: 2, name: 'Ilse' },
  ];
  screen.rerender(list(rows, { renderHeader, onPressRow, renderButtons: ({ name }) => <Text>Delete {name}</Text> }));
  expect(screen.getAllByText(/^Delete/)).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: 'Ilse' }));
  expect(onPressRow).toHaveBeenCalledWith(rows[1], 1);
  expect(open()).toEqual([]);
});

test('why it could not be loaded stands in its place, or in a message while its rows are there', async () => {
  const closed = () => Promise.reject({ payload: { Message: 'Closed' } });
  const load = jest.fn(closed as () => Promise<Row[]>);
  let reload = () => {};
  function Screen() {
    const loaded = useList(load);
    reload = loaded.reload;
    return list([], { sections: undefined, list: loaded });
  }
  banners.all().forEach(banners.remove);
  render(<Screen />);
  await act(async () => {});
  expect(screen.getByText('Closed')).toBeVisible();
  expect(banners.all()).toEqual([]);

  load.mockResolvedValueOnce(rowsOf(1));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Try again' })));
  await act(async () => reload());
  expect(shown()).toEqual(['Row 1']);
  expect(banners.all()).toMatchObject([{ text: 'Closed' }]);
});

test('an impatient tap does nothing to the row that has moved up', () => {
  const rows = rowsOf(3);
  const onPressRow = jest.fn();
  const tap = (name: string) => fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 99, pageY: 99 } });
  render(list(rows, { onPressRow }));
  tap('Row 1');
  act(() => jest.advanceTimersByTime(1500)); // until the firm has answered
  screen.rerender(list(rows.slice(1), { onPressRow }));
  tap('Row 2');
  expect(onPressRow).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(1500));
  screen.rerender(list([...rows.slice(1)], { onPressRow }));
  tap('Row 2');
  expect(onPressRow).toHaveBeenCalledTimes(2);
});
