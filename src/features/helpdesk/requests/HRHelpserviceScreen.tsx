import { useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';

import { VoucherRequestTab } from '../vouchers/VoucherRequestTab';
import { HelpDeskRequestTab } from './HelpDeskRequestTab';
import { SupportContactsTab } from './SupportContactsTab';

/** Where employees turn to HR. */
export function HRHelpserviceScreen({ route }: Given<'HR_HELP_SERVICE'>) {
  const [start] = useState(() => parseInt(String(route.params?.tabPosition || 0), 10));
  return (
    <Screen header_title="Employee Self Service">
      <TabPages
        start={start}
        pages={[
          { key: 'contacts', title: 'Support\nContacts', render: () => <SupportContactsTab /> },
          { key: 'request', title: 'Help Desk\nRequest', render: () => <HelpDeskRequestTab /> },
          {
            key: 'vouchers',
            title: 'Voucher\nRequest',
            render: () => <VoucherRequestTab onPressStatus={() => RootNavigation.navigate(Routes.VoucherStatus)} />,
          },
        ]}
      />
    </Screen>
  );
}
