import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Screen } from '@/component/screen/Screen';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { Text } from '@/component/basic/Text';
import AppConstants, { type KindOfWork } from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { useList } from '@/core/useList';

import { NotificationDescRoutes, serializeNotifications, type NotificationCategory } from './notifications';
import { GetNotificationCount } from './services';
import type { NotificationCountItem } from './types';

/** The work that waits for the user, and the ways to it. */
export function NotificationsScreen({ route }: Given<'NOTIFICATIONS'>) {
  const given = route.params?.arrFiltered ?? [];
  const wasShown = useRef(false);
  const load = async () => {
    const isFirst = !wasShown.current;
    wasShown.current = true;
    if (!given.length) return GetNotificationCount(true);
    if (isFirst) return given;
    const { payload } = await GetNotificationCount(true);
    return payload.filter((row) => given.some(({ NotificationDesc }) => NotificationDesc === row?.NotificationDesc));
  };
  const work = useList<NotificationCountItem>(load, { onFocus: true, of: JSON.stringify(given) });

  const onPressNotification = (description: string) => {
    const [name, params] = NotificationDescRoutes[description as KindOfWork];
    RootNavigation.navigate(name, params);
  };

  const renderHeader = ({ CategoryName, TotalCount }: NotificationCategory) => (
    <View style={styles.category}>
      <Picture source={require('@/images/notification-attendance.png')} size={AppConstants.ScaledPixel[32]} />
      <Text style={styles.name}>{CategoryName}</Text>
      <View style={styles.pill}>
        <Text style={styles.total}>{TotalCount}</Text>
      </View>
    </View>
  );

  const renderContent = ({ Notifications }: NotificationCategory) => (
    <View style={styles.notifications}>
      {Notifications.map(({ NotificationDesc, ForMe }) => (
        <Pressable
          key={NotificationDesc}
          role="button"
          onPress={() => onPressNotification(NotificationDesc)}
          style={({ pressed }) => [styles.notification, pressed && styles.pressed]}
        >
          <Text style={styles.description}>{NotificationDesc}</Text>
          <Text style={styles.count}>{ForMe}</Text>
        </Pressable>
      ))}
    </View>
  );

  return (
    <Screen header_title="Notification">
      <SearchableAccordionList
        list={{ ...work, rows: serializeNotifications(work.rows) }}
        keyword="CategoryName"
        usePagination={false}
        renderHeader={renderHeader}
        renderContent={renderContent}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  category: {
    minHeight: AppConstants.ScaledHeight[64],
    paddingLeft: 14,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
  },
  name: { flex: 1, fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize },
  pill: {
    minWidth: 34,
    height: AppConstants.ScaledHeight[24],
    paddingHorizontal: 8,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppConstants.pinkColor,
  },
  total: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.infoSize, color: AppConstants.whiteColor },
  notifications: { marginLeft: 60, marginRight: 16, paddingBottom: 4 },
  notification: {
    minHeight: AppConstants.ScaledHeight[48],
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: look.hairline,
  },
  pressed: { opacity: 0.5 },
  description: { flex: 1, fontSize: AppConstants.inputSize },
  count: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.inputSize },
});
