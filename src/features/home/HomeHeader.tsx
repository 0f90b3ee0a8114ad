import { useState } from 'react';
import { Image, StyleSheet, View, type ImageStyle } from 'react-native';

import { Badge } from '@/component/basic/Badge';
import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { IconButton } from '@/component/basic/IconButton';
import { Logo } from '@/component/basic/Logo';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { Hint } from '@/component/screen/Walkthrough';
import { hasMenu } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';

import { edge } from './edge';

interface HomeHeaderProps {
  /** Kinds of work that wait for the user. */
  notificationCount: number;
  updateAvailable: boolean;
}

/** Who is signed in and where, and the ways to what concerns the user. */
export function HomeHeader({ notificationCount, updateAvailable }: HomeHeaderProps) {
  const user = useStore((state) => state.userInfo);
  const canSeeMyDetails = useStore((state) => hasMenu('My Details', state));
  const hasVoice = useStore((state) => state.userConfig.VoieButton?.isEnabled);
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        <View style={styles.logo}>
          <FirmLogo />
        </View>
        <Pressable
          role="button"
          aria-label="My profile"
          disabled={!canSeeMyDetails}
          style={({ pressed }) => [styles.photoButton, pressed && styles.pressed]}
          onPress={() => RootNavigation.navigate(Routes.Profile)}
        >
          <EmployeePhoto employeeId={user?.EmployeeID} style={styles.photo} />
        </Pressable>
        <IconButton
          label={notificationCount > 0 ? `Notifications, ${notificationCount}` : 'Notifications'}
          image={require('@/images/home/bell.png')}
          size={ScaledWidth[24]}
          onPress={() => RootNavigation.navigate(Routes.Notifications, {})}
        >
          <Badge count={notificationCount} />
        </IconButton>
        <IconButton
          label={updateAvailable ? 'Settings, update available' : 'Settings'}
          image={require('@/images/settings.png')}
          size={ScaledWidth[24]}
          onPress={() => RootNavigation.navigate(Routes.Settings, { updateAvailable })}
        >
          {updateAvailable && <View style={AppConstants.viewBadgeDot} />}
        </IconButton>
      </View>
      <View style={styles.greeting}>
        <Text role="heading" style={[styles.welcome, !hasVoice && styles.alone]}>
          Welcome, <Text style={styles.name}>{user?.Name}</Text>
        </Text>
        {hasVoice && (
          <Hint order={1} text={AppConstants.CopilotInstructions.voiceInfo}>
            <IconButton
              label="Voice commands"
              icon="info-circle"
              size={ScaledWidth[24]}
              color={AppConstants.buttonColor}
              onPress={() => RootNavigation.navigate(Routes.Information)}
            />
          </Hint>
        )}
      </View>
    </View>
  );
}

/** The firm's own logo at the size that it gives; the app's when there is none or it cannot be loaded. */
function FirmLogo() {
  const organization = useStore((state) => state.organization);
  const style = readStyle(organization?.CSSForLogo);
  const [isMissing, setMissing] = useState(false);
  if (!organization?.LogoURL || !style || isMissing) return <Logo width={ScaledPixel[90]} />;
  return (
    <Image
      role="img"
      aria-label={organization.NickName}
      source={{ uri: organization.LogoURL }}
      resizeMode="contain"
      style={style}
      onError={() => setMissing(true)}
    />
  );
}

function readStyle(text?: string): ImageStyle | null {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

const { ScaledHeight, ScaledPixel, ScaledWidth } = AppConstants;
const styles = StyleSheet.create({
  header: {
    paddingTop: 6,
    paddingBottom: ScaledPixel[5],
    gap: ScaledHeight[5],
    backgroundColor: AppConstants.whiteColor,
  },
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: edge, paddingRight: edge - 6 },
  /** In the middle of the screen, whatever stands beside it. */
  logo: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  /** The finger has 44 points. */
  photoButton: { margin: -2, marginRight: 'auto', padding: 2 },
  pressed: { opacity: 0.5 },
  photo: { width: ScaledWidth[40], height: ScaledWidth[40], borderRadius: ScaledWidth[20] },
  greeting: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ScaledHeight[44],
    paddingLeft: edge,
    paddingRight: edge - 6,
  },
  welcome: { flex: 1, marginVertical: ScaledPixel[5], fontSize: AppConstants.buttonSize, lineHeight: ScaledPixel[26] },
  alone: { textAlign: 'center' },
  name: { fontFamily: AppConstants.boldFont },
});
