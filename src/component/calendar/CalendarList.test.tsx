import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, ScrollView } from 'react-native';

import { CalendarList } from './CalendarList';

test('leafing through the months tells the ones in sight, and draws only these and their neighbours', () => {
  const seen = jest.fn();
  const pressed = jest.fn();
  const calendar = (width: number) => (
    <CalendarList
      horizontal
      pagingEnabled
      hideExtraDays
      firstDay={1}
      calendarWidth={width}
      current="2026-01-31"
      markedDates={{
        '2026-02-02': { showTime: true, timeValue: '08:30', legend: 'Holiday' },
        '2026-02-03': { disableTouchEvent: true },
      }}
      onVisibleMonthsChange={(days) => seen(days.map(({ dateString }) => dateString))}
      onDayPress={({ dateString }) => pressed(dateString)}
    />
  );
  const { rerender } = render(calendar(400));
  const list = screen.UNSAFE_getByType(ScrollView);
  const size = { width: 400, height: 300 };
  fireEvent(list, 'layout', { nativeEvent: { layout: size } });
  const scrollTo = (x: number, width = 400) =>
    fireEvent.scroll(list, { nativeEvent: { contentOffset: { x }, layoutMeasurement: { ...size, width } } });
  scrollTo(50.1 * 400);
  scrollTo(50.5 * 400);
  scrollTo(51 * 400);
  rerender(calendar(300)); // in a narrower window the same offset lies several months on
  scrollTo(51 * 400, 300);
  scrollTo(51 * 300, 300);
  expect(seen.mock.calls.flat()).toEqual([['2026-01-31'], ['2026-01-31', '2026-02-28'], ['2026-02-28']]);

  expect(screen.getByRole('heading')).toHaveTextContent('February 2026');
  const firstDays = (includeHiddenElements: boolean) =>
    screen.getAllByLabelText(/^1 (January|February|March) 2026/, { includeHiddenElements });
  expect([firstDays(true).length, firstDays(false).length]).toEqual([3, 1]);
  expect(screen.getByText('Apr 2026', { includeHiddenElements: true })).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: '2 February 2026, Holiday, 08:30' }));
  fireEvent.press(screen.getByRole('button', { name: '3 February 2026' }));
  expect(pressed.mock.calls).toEqual([['2026-02-02']]);

  fireEvent.press(screen.getByRole('button', { name: 'Next month' }));
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenCalledWith('March 2026', expect.anything());
});
