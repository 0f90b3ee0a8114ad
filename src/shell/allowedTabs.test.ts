import { allowedTabs } from './allowedTabs';

const menus = ['Leave &amp; Attendance', 'Tasklane'];

test.each<[options: string[], chat: boolean, menuNames: string[], tabs: string]>([
  [['Attendance'], false, menus, 'TABS_HOME TABS_ATTENDANCE'],
  [['Leaves'], false, menus, 'TABS_HOME TABS_LEAVE'],
  [['Tasklane'], false, menus, 'TABS_HOME TABS_TASKLANE'],
  [[], true, [], 'TABS_HOME TABS_CHAT'],
  [['Leaves', 'Tasklane'], false, menus, 'TABS_HOME TABS_LEAVE TABS_ATTENDANCE TABS_TASKLANE'],
  [['Leaves'], true, menus, 'TABS_HOME TABS_LEAVE TABS_ATTENDANCE TABS_CHAT'],
  [['Tasklane'], true, menus, 'TABS_HOME TABS_ATTENDANCE TABS_TASKLANE TABS_CHAT'],
  [['Leaves', 'Attendance', 'Tasklane'], true, menus, 'TABS_HOME TABS_LEAVE TABS_TASKLANE TABS_CHAT'],
  [['Leaves', 'Attendance', 'Tasklane'], false, [], 'TABS_HOME'],
  [['Team'], false, menus, 'TABS_HOME'],
])('allowed %j, chat %s, menus %j: %s', (options, chat, menuNames, tabs) => {
  const userConfig = { HomeScreen: { AllowedOptions: options }, ChatScreen: { isEnabled: chat } };
  const menuOptions = menuNames.map((MenuName) => ({ MenuName }));
  expect(allowedTabs(menuOptions, userConfig).join(' ')).toBe(tabs);
});

test('a user whose configuration is not there yet has the home tab', () => {
  expect(allowedTabs([], {})).toEqual(['TABS_HOME']);
});
