import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { readDate } from '@/core/dates';
import { openDatePicker } from '@/platform/datePicker';

import { DateField } from './DateField';
import { TimeField } from './TimeField';

jest.mock('@/platform/datePicker', () => ({ openDatePicker: jest.fn() }));
const openPicker = jest.mocked(openDatePicker!);

// Half past one at night: east of Greenwich it is still the day before in UTC.
const night = new Date(2026, 2, 16, 1, 30);
const midnight = new Date(2026, 2, 16);
beforeEach(() => jest.useFakeTimers({ now: night }));

test.each<[ComponentType<any>, object, string, Date, string | undefined]>([
  [DateField, { value: '16-Mar-2026' }, 'Start, 16-Mar-2026', midnight, '2026-03-20'],
  [DateField, { value: '2026-03-16T00:00:00.000Z' }, 'Start, 16-Mar-2026', midnight, '2026-03-20'],
  [DateField, { value: readDate(night, 'device') }, 'Start, 16-Mar-2026', midnight, '2026-03-20'],
  [DateField, { value: '2026-03-16', format: 'DD-MM-YYYY' }, 'Start, 16-03-2026', midnight, '2026-03-20'],
  [DateField, { value: 'DD-MMM-YYYY' }, 'Start', night, '2026-03-20'],
  [DateField, { start: '2026-04-01' }, 'Start', new Date(2026, 3, 1), '2026-03-20'],
  [DateField, {}, 'Start', night, undefined],
  [
    DateField,
    { withTime: true, value: '16-Mar-2026 08:30' },
    'Start, 16-Mar-2026 08:30',
    new Date(2026, 2, 16, 8, 30),
    '2026-03-20 17:45',
  ],
  [TimeField, { value: '5:30 pm' }, 'Start, 05:30 pm', new Date(2026, 2, 16, 17, 30), '17:45'],
  [TimeField, { value: '12:00 AM', format: 'HH:mm' }, 'Start, 00:00', midnight, '17:45'],
  [TimeField, { max: '17:00' }, 'Start', night, '17:00'],
])('%p with %j reads "%s", opens at %s and reports %s', async (FieldOf, props, name, start, reported) => {
  const told = jest.fn();
  const picked = new Date(2026, 2, FieldOf === TimeField ? 16 : 20, 17, 45);
  openPicker.mockResolvedValue(reported ? picked : undefined);
  render(<FieldOf label="Start" onChange={told} {...props} />);
  await act(async () => fireEvent.press(screen.getByRole('button', { name })));
  expect(openPicker).toHaveBeenLastCalledWith(expect.objectContaining({ value: start }));
  // The same once more is no change, after which what hangs on it would have to be entered anew.
  screen.rerender(<FieldOf label="Start" onChange={told} {...props} value={reported} />);
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(told.mock.calls).toEqual(reported ? [[reported]] : []);
});
