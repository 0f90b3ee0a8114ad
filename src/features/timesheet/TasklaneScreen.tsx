import { useRef, useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import type { WalkthroughHandle } from '@/component/screen/Walkthrough';
import { hasMenu, hasTeam } from '@/core/access';
import { showAlert } from '@/core/messages';
import type { Given } from '@/core/routes';
import { useStore } from '@/core/store';

import { firstTab, tabs } from './tabs';

/** Timesheets: what was done on a day and what is done on many, the user's own periods and those to approve. */
export function TasklaneScreen({ route }: Given<'TASKLANE'>) {
  const user = useStore(({ userInfo }) => userInfo);
  const menuOptions = useStore((state) => state.menuOptions);
  const pages = tabs.filter(({ menu }) => !menu || hasMenu(menu, { menuOptions }));
  const start = user && hasTeam(user) ? (route.params?.currentpage ?? 0) : 0;
  const [shown, setShown] = useState((pages[start] ?? pages[0]).title);
  const isFirst = shown === firstTab;
  const [showInfoBtn, setShowInfoBtn] = useState(false);
  const screens = useRef<Record<string, WalkthroughHandle | null>>({});

  const explain = () => {
    const screen = screens.current[shown];
    if (screen) screen.start();
    else showAlert('Information', 'Long press on any request to select multiple items', 'Ok');
  };

  return (
    <Screen
      white
      header_title="Timesheet"
      hideBack
      rightIcon={!isFirst || showInfoBtn ? 'info-circle' : undefined}
      onPressRight={explain}
    >
      <TabPages
        start={start}
        onChange={(index) => setShown(pages[index].title)}
        canSwipe={!isFirst} // there a finger turns the months
        pages={pages.map(({ title, render }) => ({
          key: title,
          title,
          render: () =>
            render({
              onShowHideInfo: setShowInfoBtn,
              ref: (screen) => {
                screens.current[title] = screen;
              },
            }),
        }))}
      />
    </Screen>
  );
}
