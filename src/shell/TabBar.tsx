import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Fragment, useEffect, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import { Badge } from '@/component/Badge';
import { Icon } from '@/component/Icon';
import { Text } from '@/component/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';
import type { TabName } from '@/core/tabs';
import type { IconName } from '@/images/icons';

import { VoiceButton } from './VoiceButton';

const tabs: Record<TabName, { label: string; icon: IconName }> = {
  [Routes.TabsHome]: { label: 'Home', icon: 'house' },
  [Routes.TabsLeave]: { label: 'Leaves', icon: 'calendar-blank' },
  [Routes.TabsAttendance]: { label: 'Attendance', icon: 'fingerprint' },
  [Routes.TabsTasklane]: { label: 'Timesheets', icon: 'timer' },
  [Routes.TabsChat]: { label: 'Chat', icon: 'chats-circle' },
};

export function TabBar({ state, navigation }: BottomTabBarProps) {
  const chatCount = useStore((store) => store.chatCount);
  const typing = useKeyboardShown();
  if (state.routes.length === 1 || typing) return null;
  return (
    <View role="tablist" style={styles.bar}>
      {state.routes.map(({ key, name }, index) => {
        const { label, icon } = tabs[name as TabName];
        const current = index === state.index;
        const color = current ? AppConstants.btnBackgroundColor : AppConstants.btnInactiveColor;
        return (
          <Fragment key={key}>
            {index === state.routes.length / 2 && <VoiceButton />}
            <Pressable
              role="tab"
              aria-selected={current}
              aria-label={label}
              style={styles.tab}
              onPress={() => navigation.navigate(name)}
              onLongPress={ignore}
            >
              <View style={styles.icon}>
                <Icon name={icon} color={color} />
                {name === Routes.TabsChat && <Badge count={chatCount} />}
              </View>
              <Text numberOfLines={1} style={[styles.label, { color }]}>
                {label}
              </Text>
            </Pressable>
          </Fragment>
        );
      })}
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

const { ScaledHeight, ScaledWidth } = AppConstants;
const styles = StyleSheet.create({
  bar: {
    height: ScaledHeight[54],
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: look.hairline,
    backgroundColor: AppConstants.whiteColor,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'space-between', paddingTop: 7, paddingBottom: 2 },
  /** Wider than the icon, so that the badge leaves most of it free. */
  icon: { width: ScaledWidth[44], alignItems: 'center' },
  label: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.labelSize, lineHeight: 16 },
});
