import { Routes } from '@/core/routes';
import type { TabName } from '@/core/tabs';
import type { MenuOption, UserConfig } from '@/core/types';

/** The tabs that the firm and the user's menu allow, in their order; with the home tab alone there is no tab bar. */
export function allowedTabs(menuOptions: MenuOption[], userConfig: UserConfig): TabName[] {
  const allows = (option: string, menuName: string) =>
    !!userConfig.HomeScreen?.AllowedOptions?.includes(option) && menuOptions.some((menu) => menu.MenuName === menuName);

  const leaves = allows('Leaves', 'Leave &amp; Attendance');
  const tabs: TabName[] = [Routes.TabsHome];
  if (leaves) tabs.push(Routes.TabsLeave);
  if (allows('Tasklane', 'Tasklane')) tabs.push(Routes.TabsTasklane);
  if (userConfig.ChatScreen?.isEnabled === true) tabs.push(Routes.TabsChat);

  // The voice button stands in the middle of an even number of tabs: attendance fills the gap.
  const odd = tabs.length % 2 === 1;
  if (odd && (tabs.length > 1 || allows('Attendance', 'Leave &amp; Attendance'))) {
    tabs.splice(leaves ? 2 : 1, 0, Routes.TabsAttendance);
  }
  return tabs;
}
