import { useRef } from 'react';

import { Screen } from '@/component/screen/Screen';
import { TabPages, type TabPagesHandle } from '@/component/screen/TabPages';
import { RootNavigation } from '@/core/RootNavigation';

import { ContactsScreen } from './ContactsScreen';
import { RecentScreen } from './RecentScreen';

/** What the chat tab begins with. */
export function ChatHomeScreen() {
  const pages = useRef<TabPagesHandle>(null);
  return (
    <Screen header_title="Chat" hideBack rightIcon="search" onPressRight={() => RootNavigation.navigate('SEARCH_CHAT')}>
      <TabPages
        ref={pages}
        pages={[
          {
            key: 'recent',
            title: 'Recent',
            render: () => <RecentScreen changeTab={(index) => pages.current?.show(index)} />,
          },
          { key: 'contacts', title: 'Support Team', render: () => <ContactsScreen /> },
        ]}
      />
    </Screen>
  );
}
