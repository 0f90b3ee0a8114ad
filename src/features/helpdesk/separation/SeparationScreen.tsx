/*
 * Holds the two pages on which employees record a resignation or ask to take it back. The leaver's
 * record is loaded once here and passed to both, so what one page sends shows on the other. The
 * header counts the separation work that waits for the user and leads to it.
 */
import { StyleSheet, View } from 'react-native';

import { NotificationHeader } from '@/component/screen/NotificationHeader';
import { TabPages } from '@/component/screen/TabPages';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useList } from '@/core/useList';
import { waitingWork } from '@/core/waitingWork';
import { GetNotificationCount } from '@/features/approvals/services';

import { RecordResignationTab } from './RecordResignationTab';
import { ResignationPullbackTab } from './ResignationPullbackTab';
import { useLeaver } from './useLeaver';

/** Where employees resign, and think better of it. Both pages show the same record. */
export function SeparationScreen() {
  const work = useList(() => GetNotificationCount(), { onFocus: true, isQuiet: true });
  // The badge and the notifications page get the same filtered rows, so the number agrees with
  // what is listed there.
  const waiting = waitingWork(work.rows, AppConstants.SeparationNotification);
  // The id 0 stands for the user. Calling this hook in each tab instead would give two records
  // that could drift apart.
  const leaver = useLeaver(0);
  return (
    <View style={styles.screen}>
      <NotificationHeader
        header_title="Separation"
        onPress={RootNavigation.goBack}
        notificationBadge={waiting.length}
        onPressRight={() => RootNavigation.navigate(Routes.Notifications, { arrFiltered: waiting })}
      />
      <TabPages
        pages={[
          { key: 'resign', title: 'Record\nResignation', render: () => <RecordResignationTab leaver={leaver} /> },
          { key: 'pullback', title: 'Resignation\nPullback', render: () => <ResignationPullbackTab leaver={leaver} /> },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppConstants.whiteColor } });
