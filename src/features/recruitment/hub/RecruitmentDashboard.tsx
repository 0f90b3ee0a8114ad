/*
 * Shows the recruitment tiles that the user's configuration and menu options allow, under a header
 * with a badge for waiting notices. Tiles load their own counts; this screen loads only the
 * notices. The filtered notices give the badge its number and are handed to the notifications
 * screen, so both rest on the same rows.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { NotificationHeader } from '@/component/screen/NotificationHeader';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { GetNotificationCount } from '@/features/approvals/services';

import { CountTile } from './CountTile';
import { allowedTiles } from './tiles';

/** The way to all that has to do with new people, and how much there is of it. */
export function RecruitmentDashboard() {
  const userConfig = useStore((state) => state.userConfig);
  const menuOptions = useStore((state) => state.menuOptions);
  const tiles = allowedTiles({ userConfig, menuOptions });
  const notices = useList(() => GetNotificationCount(), { onFocus: true, isQuiet: true });
  // A notice needs a positive `ForMe` and a listed description. An unreadable number parses to
  // NaN, which is not above 0, and drops out. The badge counts notices, not their sum: two with 5
  // and 2 show 2.
  const waiting = notices.rows.filter(
    ({ ForMe, NotificationDesc }) =>
      parseInt(ForMe, 10) > 0 && AppConstants.RecruitmentNotification.includes(NotificationDesc),
  );

  return (
    <Screen>
      <NotificationHeader
        header_title="Recruitment Dashboard"
        onPress={RootNavigation.goBack}
        notificationBadge={waiting.length}
        onPressRight={() => RootNavigation.navigate(Routes.Notifications, { arrFiltered: waiting })}
      />
      <ScrollView contentContainerStyle={styles.tiles}>
        {tiles.map((tile) => (
          <CountTile key={tile.title} {...tile} />
        ))}
        {!tiles.length && <EmptyList />}
      </ScrollView>
    </Screen>
  );
}

/**
 * `flexGrow` lets the content fill the screen when there are few tiles or none.
 */
const styles = StyleSheet.create({ tiles: { flexGrow: 1, padding: 16, paddingTop: 12, gap: 12 } });
