import { calendarTheme, dayLook, type DayMarking, type DayState } from './dayLook';

const { selectedBackground, todayBackground, todayTextColor, disabledTextColor } = calendarTheme;

test.each<[string, DayMarking, DayState, Partial<ReturnType<typeof dayLook>>]>([
  ['a plain day', {}, '', { background: undefined, hasCorner: false, isBold: false }],
  ['today', {}, 'today', { background: todayBackground, color: todayTextColor, isBold: true }],
  ['today with only a time', { showTime: true }, 'today', { background: todayBackground }],
  [
    'today with a status',
    { selected: true, selectedColor: 'white', textColor: '#000' },
    'today',
    { background: 'white', color: '#000', hasCorner: true, isBold: false },
  ],
  ['selected without a colour', { selected: true }, '', { background: selectedBackground, hasCorner: false }],
  ['of another month', {}, 'disabled', { color: disabledTextColor }],
  ['of another month, yet not disabled', { disabled: false }, 'disabled', { color: calendarTheme.textColor }],
  [
    'timesheet colours outside the timesheet',
    { coloredBg: true, selectedColor: 'red', leave: true, bold: true },
    '',
    { background: undefined, hasCorner: false, isBold: false },
  ],
  [
    'the chosen day of the timesheet',
    { isTasklane: true, selected: true, coloredBg: true, bold: true, textColor: '#000' },
    'today',
    { background: undefined, color: '#000', isBold: true },
  ],
  ['a leave in the timesheet', { isTasklane: true, leave: true }, '', { hasCorner: true }],
])('%s', (_, marking, state, expected) => {
  expect(dayLook(marking, state)).toMatchObject(expected);
});
