import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { window } from '@/core/scaling';
import { useAction } from '@/core/sending/useAction';
import type { IconName } from '@/images/icons';

import { edge } from './edge';
import type { Home } from './home';
import { PlaceLine } from './PlaceLine';

interface WorkingDayProps {
  home: Home;
  toggleTracking: () => void;
}

/** How long the user has worked, what comes next, and where the user is. */
export function WorkingDay({ home, toggleTracking }: WorkingDayProps) {
  const shown = useSyncExternalStore(home.subscribe, home.get);
  const [checkIn] = useAction(home.checkIn);
  const [checkOut] = useAction(home.checkOut);
  return (
    <View style={styles.box}>
      <View style={styles.top}>
        <View style={styles.hours}>
          <Hours label="Today's Working Hrs.: " value={shown.daysWorksHrs} />
          <Hours label="Week Actual Hrs: " value={shown.weekWorkHrs} />
        </View>
        {shown.isAwaitingPunches && !shown.shouldShowPunchIn && !shown.shouldShowPunchOut && (
          <ActivityIndicator aria-label="Loading" size={24} color={AppConstants.whiteColor} style={styles.waiting} />
        )}
        {shown.shouldShowPunchIn && (
          <PunchButton title="Check-In" icon="sign-in-bold" color="#F55A56" onPress={checkIn} />
        )}
        {shown.shouldShowPunchOut && (
          <>
            <PunchButton title="Break" icon="coffee-bold" color="#F79824" onPress={() => checkOut('Break')} />
            <PunchButton title="Check-Out" icon="sign-out-bold" color="#58A145" onPress={() => checkOut('Logout')} />
          </>
        )}
      </View>
      <PlaceLine
        address={shown.currentAddress}
        reload={() => {
          home.set({ currentAddress: '' });
          void shown.attendance?.reloadData();
        }}
        toggleTracking={shown.shouldTrackLocation ? toggleTracking : undefined}
      />
    </View>
  );
}

const Hours = ({ label, value }: { label: string; value: string }) => (
  <Text style={styles.label}>
    {label}
    <Text style={styles.value}>{value}</Text>
  </Text>
);

interface PunchButtonProps {
  title: string;
  icon: IconName;
  color: string;
  onPress: () => void;
}

const PunchButton = ({ title, icon, color, onPress }: PunchButtonProps) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
    <View style={[styles.disc, { backgroundColor: color }]}>
      <Icon name={icon} size={ScaledWidth[24]} color={AppConstants.whiteColor} />
    </View>
    <Text numberOfLines={1} style={styles.buttonTitle}>
      {title}
    </Text>
  </Pressable>
);

const { ScaledHeight, ScaledPixel, ScaledWidth } = AppConstants;
const hoursSize = Math.min(ScaledPixel[18], Math.max(12, (window.width / 400) * 12));
const styles = StyleSheet.create({
  box: { paddingHorizontal: edge, borderRadius: 12, backgroundColor: AppConstants.buttonColor },
  top: { flexDirection: 'row', paddingTop: ScaledHeight[16], paddingBottom: ScaledHeight[11], gap: ScaledPixel[12] },
  hours: { flex: 1, height: ScaledWidth[70], justifyContent: 'center' },
  label: { fontSize: hoursSize, lineHeight: ScaledPixel[23], color: '#e6dcff' },
  value: { fontFamily: AppConstants.boldFont, fontSize: hoursSize + 1, color: AppConstants.whiteColor },
  waiting: { width: ScaledWidth[56] },
  button: { minWidth: ScaledWidth[56], alignItems: 'center' },
  pressed: { opacity: 0.6 },
  disc: {
    width: ScaledWidth[48],
    height: ScaledWidth[48],
    borderRadius: ScaledWidth[24],
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonTitle: {
    marginTop: ScaledHeight[5],
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.labelSize,
    lineHeight: ScaledPixel[16],
    color: AppConstants.whiteColor,
  },
});
