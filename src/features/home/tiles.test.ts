import { store } from '@/core/store';

import { allowedTiles } from './tiles';

const all = 'Team Leaves News Holiday Attendance Conference Training Travel Expenses Recruitment Helpdesk Documents';

test.each<[options: string, menus: string[], isTracked: boolean, titles: string[]]>([
  [all, [], false, ['Team', 'News', 'Holiday', 'Documents']],
  ['Leaves Attendance', ['Leave &amp; Attendance'], false, ['Leave Plan', 'Attendance']],
  ['Leaves Attendance', ['Leave & Attendance'], false, []],
  ['Training', ['LMS'], false, ['LMS']],
  ['Travel Expenses', ['Training', 'Expense Request'], false, ['Expenses']],
  ['Survey Documents', ['Survey'], true, ['Documents', 'Geo Tracking', 'Survey']],
])('allowed %s, menus %j, tracked %s: %j', (options, menus, isTracked, titles) => {
  const state = {
    ...store.getState(),
    userConfig: { HomeScreen: { AllowedOptions: options.split(' ') } },
    menuOptions: menus.map((MenuName) => ({ MenuName })),
  };
  expect(allowedTiles(state, isTracked).map(({ title }) => title)).toEqual(titles);
});
