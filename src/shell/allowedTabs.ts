import { allows, hasMenu } from '@/core/access';
import { Routes } from '@/core/routes';
import type { TabName } from '@/core/tabs';
import type { MenuOption, UserConfig } from '@/core/types';

/** The tabs that the firm and the user's menu allow, in their order; with the home tab alone there is no tab bar. */
export function allowedTabs(menuOptions: MenuOption[], userConfig: UserConfig): TabName[] {
  const has = (option: string, menu: string) => allows(option, { userConfig }) && hasMenu(menu, { menuOptions });

  const leaves = has('Leaves', 'Leave &amp; Attendance');
  const tabs: TabName[] = [Routes.TabsHome];
  if (leaves) tabs.push(Routes.TabsLeave);
  if (has('Tasklane', 'Tasklane')) tabs.push(Routes.TabsTasklane);
  if (userConfig.ChatScreen?.isEnabled === true) tabs.push(Routes.TabsChat);

  // The voice button stands in the middle of an even number of tabs: attendance fills the gap.
  const odd = tabs.length % 2 === 1;
  if (odd && (tabs.length > 1 || has('Attendance', 'Leave &amp; Attendance'))) {
    tabs.splice(leaves ? 2 : 1, 0, Routes.TabsAttendance);
  }
  return tabs;
}
