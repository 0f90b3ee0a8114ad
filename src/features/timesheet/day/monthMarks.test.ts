import { markMonth } from './monthMarks';

const worked = (date: string, TaskDuration: string | number) => ({
  TimeSheetDate: `${date}T00:00:00.000Z`,
  TaskDuration,
});

test('a month shows hours, days off and the chosen day', () => {
  const marks = markMonth(
    '2026-02',
    [
      [
        worked('2026-02-02', '1.00'),
        worked('2026-02-03', 8.5),
        worked('2026-02-04', 0),
        worked('2026-02-05', 'null'),
        worked('2026-02-06', '4.25'),
      ],
      [{ LeaveDate: '2026-02-06T00:00:00' }],
      [{ HolidayDate: '2026-02-07T00:00:00' }],
    ],
    '2026-02-05',
    '2026-02-03',
  );
  expect(Object.keys(marks)).toHaveLength(28);
  const hours = (day: string) => marks[`2026-02-${day}`].timeValue;
  expect(['02', '03', '04', '05', '06'].map(hours)).toEqual(['1.00Hr', '8.5Hrs', '', '', '4.25Hrs']);
  expect(marks['2026-02-06'].legendStyle?.borderTopColor).toBe('#f00');
  expect(marks['2026-02-07']).toMatchObject({
    leave: true,
    legend: 'Holiday',
    legendStyle: { borderTopColor: '#6290df' },
  });
  expect(marks['2026-02-07'].selectedColor).toBeUndefined(); // a holiday on a Saturday has no grey
  expect(marks['2026-02-08'].selectedColor).toBe('#f5f5f5');
  expect(marks['2026-02-05']).toMatchObject({ bold: true, textColor: '#000' });
});
