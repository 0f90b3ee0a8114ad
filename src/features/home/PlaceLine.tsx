import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { openURL } from '@/core/text/links';
import { showAlert } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';
import { openAppSettings } from '@/platform/links';

interface PlaceLineProps {
  /** Or why there is none; empty while it is looked for. */
  address: string;
  /** Looks for it again. */
  reload: () => void;
  /** Only where the user's way can be tracked. */
  toggleTracking?: () => void;
}

const { locationApproximate, locationDenied, locationPermission } = AppConstants.ApplicationMessages;

/** What the user can do about it, by what stands in the place of the address. */
const remedies: Record<string, string> = {
  [locationPermission.denied]: locationDenied,
  [locationPermission.approximate]: locationApproximate,
};

/** Where the user is. */
export function PlaceLine({ address, reload, toggleTracking }: PlaceLineProps) {
  const position = useStore((state) => state.currentLocation);
  const isTrackingOn = useStore((state) => state.isTrackingOn);
  const mustRequest = useStore((state) => state.userConfig.HomeScreen?.RequestGeoAttendance);

  const press = () => {
    const remedy = remedies[address];
    if (remedy) {
      return showAlert('Error!', remedy, 'Open Settings', 'Close', undefined, openAppSettings);
    }
    if (!position) return reload();
    const query = `${position.latitude},${position.longitude}`;
    openURL(`https://www.google.com/maps/search/?api=1&query=${query}`).catch(() => {});
  };

  return (
    <View style={styles.line}>
      <Pressable role="button" aria-label={address || 'Location'} style={styles.place} onPress={press}>
        <Picture source={require('@/images/home/location.png')} size={ScaledWidth[20]} style={styles.pin} />
        {address ? (
          <Text style={styles.address}>{address}</Text>
        ) : (
          <ActivityIndicator aria-label="Loading" size={20} color={AppConstants.whiteColor} />
        )}
      </Pressable>
      {toggleTracking && (
        <Pressable
          role="button"
          aria-label={isTrackingOn ? 'Location tracking is on' : 'Location tracking is off'}
          style={styles.tracking}
          hitSlop={6}
          onPress={mustRequest ? () => RootNavigation.navigate(Routes.GeoAttendanceRequest) : toggleTracking}
        >
          <Picture source={isTrackingOn ? on : off} size={ScaledWidth[20]} />
        </Pressable>
      )}
    </View>
  );
}

const on = require('@/images/location-tracking-on.png');
const off = require('@/images/location-tracking-off.png');

const { ScaledHeight, ScaledPixel, ScaledWidth } = AppConstants;
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ScaledHeight[48],
    borderTopWidth: 1,
    borderTopColor: 'rgba(255, 255, 255, 0.22)',
  },
  place: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: 8, gap: 8 },
  pin: { marginLeft: -2 },
  address: {
    flex: 1,
    fontSize: AppConstants.infoSize,
    lineHeight: ScaledPixel[18],
    color: AppConstants.whiteColor,
  },
  tracking: {
    width: ScaledWidth[32],
    height: ScaledWidth[32],
    borderRadius: ScaledWidth[16],
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppConstants.whiteColor,
  },
});
