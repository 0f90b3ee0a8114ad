import { Screen } from '@/component/screen/Screen';

import { ContactsScreen } from './ContactsScreen';
import { RecentScreen } from './RecentScreen';

export const RecentOnItsOwn = () => (
  <Screen header_title="Recent">
    <RecentScreen />
  </Screen>
);

export const ContactsOnTheirOwn = () => (
  <Screen header_title="Support Team">
    <ContactsScreen />
  </Screen>
);
