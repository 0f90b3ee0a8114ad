import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Fragment, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Badge } from '@/component/basic/Badge';
import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';
import type { TabName } from '@/core/tabs';

import { VoiceCommandButton } from './VoiceCommandButton';

/** Each with its picture for the tab that is shown, and for the others. */
const tabs: Record<TabName, { label: string; shown: number; other: number }> = {
  [Routes.TabsHome]: {
    label: 'Home',
    shown: require('@/images/tabbar/home_hover.png'),
    other: require('@/images/tabbar/home_normal.png'),
  },
  [Routes.TabsLeave]: {
    label: 'Leaves',
    shown: require('@/images/tabbar/leaves_hover.png'),
    other: require('@/images/tabbar/leaves_normal.png'),
  },
  [Routes.TabsAttendance]: {
    label: 'Attendance',
    shown: require('@/images/tabbar/attendance_hover.png'),
    other: require('@/images/tabbar/attendance_normal.png'),
  },
  [Routes.TabsTasklane]: {
    label: 'Timesheets',
    shown: require('@/images/tabbar/tasklane_hover.png'),
    other: require('@/images/tabbar/tasklane_normal.png'),
  },
  [Routes.TabsChat]: {
    label: 'Chat',
    shown: require('@/images/tabbar/chat_hover.png'),
    other: require('@/images/tabbar/chat_normal.png'),
  },
};

export function TabBar({ state, navigation }: BottomTabBarProps) {
  const chatCount = useStore((store) => store.chatCount);
  const typing = useKeyboardShown();
  if (state.routes.length === 1 || typing) return null;
  return (
    <View style={styles.bar}>
      <View role="tablist" style={styles.tabs}>
        {state.routes.map(({ key, name }, index) => {
          const { label, shown, other } = tabs[name as TabName];
          const current = index === state.index;
          const unread = name === Routes.TabsChat ? chatCount : 0;
          const color = current ? AppConstants.btnBackgroundColor : AppConstants.btnInactiveColor;
          return (
            <Fragment key={key}>
              {index === state.routes.length / 2 && <View style={styles.gap} />}
              <Pressable
                role="tab"
                aria-selected={current}
                aria-label={unread > 0 ? `${label}, ${unread} unread` : label}
                style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
                onPress={() => {
                  // The tab in view goes back to its first screen.
                  navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
                  navigation.navigate(name);
                }}
                onLongPress={ignore}
              >
                <View style={styles.icon}>
                  {[shown, other].map((picture, place) => (
                    <Picture
                      key={place}
                      source={picture}
                      width={ScaledWidth[24]}
                      height={ScaledHeight[24]}
                      style={picture !== (current ? shown : other) && styles.ready}
                    />
                  ))}
                  <Badge count={unread} />
                </View>
                <Text numberOfLines={1} style={[styles.label, { color }]}>
                  {label}
                </Text>
              </Pressable>
            </Fragment>
          );
        })}
      </View>
      <View style={styles.middle}>
        <VoiceCommandButton />
      </View>
    </View>
  );
}

/** Without it, letting go after a long press would still change the tab. */
const ignore = () => {};

function useKeyboardShown() {
  const [shown, setShown] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return shown;
}

const { ScaledHeight, ScaledPixel, ScaledWidth } = AppConstants;
const styles = StyleSheet.create({
  bar: {
    height: ScaledHeight[54],
    borderTopWidth: 1,
    borderTopColor: look.hairline,
    backgroundColor: AppConstants.whiteColor,
  },
  tabs: { flex: 1, flexDirection: 'row' },
  /** The voice button is no tab, so it lies over a gap between them. */
  gap: { width: '20%' },
  middle: { position: 'absolute', top: 0, bottom: 0, left: '40%', width: '20%' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'space-between', paddingTop: 7, paddingBottom: 2 },
  pressed: { opacity: 0.5 },
  /** Wider than the icon, so that the badge leaves most of it free. */
  icon: { width: ScaledWidth[44], alignItems: 'center' },
  /** Loaded before the tab is pressed. */
  ready: { display: 'none' },
  label: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.labelSize, lineHeight: ScaledPixel[16] },
});
