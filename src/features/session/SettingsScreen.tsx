/*
 * Shows rows for a new update, the password, the app lock and signing out, with the version at the
 * bottom. The lock lives on the device under TouchIdEnabled: it is read once after mounting, and a
 * change is written there before the switch moves. Turning the lock on has to pass the biometric
 * prompt first, while turning it off needs no prompt.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type PressableProps } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Icon } from '@/component/basic/Icon';
import { Logo } from '@/component/basic/Logo';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { BiometricPromptPopup } from '@/component/overlay/BiometricPromptPopup';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { look } from '@/core/look';
import { confirm, flashFailure, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { signOut } from '@/core/signOut';
import { openStorePage } from '@/core/text/links';
import { getUserInfo } from '@/core/user';
import type { IconName } from '@/images/icons';
import { appVersion } from '@/platform/device';

import { useSensor } from './useSensor';

export function SettingsScreen({ route }: Given<'SETTING'>) {
  // getUserInfo is passed without being called, so React runs it for the first render only and the
  // same user stays for as long as the screen is mounted.
  const [user] = useState(getUserInfo);
  const sensor = useSensor();
  const [isLocked, setLocked] = useState(false);
  const [isPromptOpen, setPromptOpen] = useState(false);
  useEffect(() => {
    // Where nothing was ever stored, unlock is undefined and the comparison gives false, so the
    // switch stands at off.
    void readDevice(TouchIdEnabled).then((unlock) => setLocked(unlock?.status === Enabled));
  }, []);

  const lock = async (locked: boolean) => {
    // The write comes before setLocked. When it is not kept, the switch stays where it was and the
    // user gets the failure message in place of the success message.
    const isKept = await writeDevice(TouchIdEnabled, { status: locked ? Enabled : Disabled });
    if (!isKept) return flashFailure(undefined);
    setLocked(locked);
    showFlashMessage(`App unlock ${locked ? 'enabled' : 'disabled'} successfully`);
  };
  // While unlocked, a press only opens the prompt, and lock(true) waits for its onSuccess. While
  // locked, lock(false) runs at once and its promise goes back to useAction.
  const [onPressSwitch] = useAction(() => (isLocked ? lock(false) : setPromptOpen(true)));
  const [onPressSignOut] = useAction(logoutClicked);

  return (
    <Screen white header_title="Settings">
      <ScrollView contentContainerStyle={styles.content}>
        {route.params?.updateAvailable && (
          <Row icon="download" title="New Update Available" onPress={openStorePage}>
            <View style={styles.dot} />
            {arrow}
          </Row>
        )}
        {user && !user.Office365Token && (
          <Row icon="lock-key" title="Change Password" onPress={() => RootNavigation.navigate(Routes.ChangePassword)}>
            {arrow}
          </Row>
        )}
        <Row
          icon="fingerprint"
          title={`Enable ${sensor.type}`}
          role="switch"
          aria-checked={isLocked}
          disabled={!sensor.available}
          onPress={onPressSwitch}
        >
          <View style={[styles.switch, isLocked && styles.switchOn, !sensor.available && styles.disabled]}>
            <View style={styles.knob} />
          </View>
        </Row>
        <Row icon="sign-out" title="SignOut" onPress={onPressSignOut} />
        <View style={styles.version}>
          <Logo markOnly width={ScaledPixel[26]} />
          <Text style={styles.versionText}>Version: {appVersion}</Text>
        </View>
      </ScrollView>
      {isPromptOpen && (
        <BiometricPromptPopup
          onSuccess={() => {
            // The prompt closes without waiting for the write. Whether the lock was kept shows
            // afterwards, in the message from lock.
            setPromptOpen(false);
            void lock(true);
          }}
          onError={(message) => {
            // Neither isLocked nor the stored status is touched here, so a failed prompt leaves
            // the app unlocked as before.
            setPromptOpen(false);
            showFlashMessage(message);
          }}
        />
      )}
    </Screen>
  );
}

/**
 * Extends PressableProps so that a row can also pass on role, aria-checked and disabled, as the
 * lock row does.
 */
interface RowProps extends PressableProps {
  icon: IconName;
  title: string;
  /** What stands at the right. */
  children?: ReactNode;
}

/**
 * The order around the spread matters. The role stands before it, so the lock row can turn
 * "button" into "switch"; the style stands after it, so a style given by a caller has no effect.
 */
const Row = ({ icon, title, children, ...rest }: RowProps) => (
  <>
    <Pressable role="button" {...rest} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
      <Icon name={icon} color={AppConstants.buttonColor} />
      <Text style={styles.title}>{title}</Text>
      {children}
    </Pressable>
    <DashedLine />
  </>
);

/**
 * The component may use these although they stand below it, because it reads them only when it
 * renders. The arrow and the styles are built while the module loads, so they must stay after
 * these lines.
 */
const { BooleanStatus, ScaledHeight, ScaledPixel, ScaledWidth, STORAGE_KEYS } = AppConstants;
const { Enabled, Disabled } = BooleanStatus;
const { TouchIdEnabled } = STORAGE_KEYS;

/**
 * One element serves both rows that lead elsewhere, which works because React elements are never
 * changed.
 */
const arrow = <Icon name="caret-right" size={ScaledPixel[20]} color={look.secondaryText} />;

async function logoutClicked() {
  if (await confirm('Quorvane', '\nAre you sure you want to logout?')) await signOut();
}

/**
 * The knob takes the height left inside the padding: a switch 32 high leaves 32 - 2 * 3 = 26, and
 * the aspect ratio makes it as wide. Only alignItems moves it from left to right. The automatic
 * top margin of the version pushes it to the bottom when the rows do not fill the screen.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16 },
  row: { minHeight: ScaledHeight[60], flexDirection: 'row', alignItems: 'center', gap: 16 },
  pressed: { opacity: 0.5 },
  title: { flex: 1, fontSize: AppConstants.inputSize },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: look.badge },
  switch: {
    width: ScaledWidth[52],
    height: ScaledWidth[32],
    padding: 3,
    alignItems: 'flex-start',
    borderRadius: ScaledWidth[16],
    backgroundColor: '#c9c9d4',
  },
  switchOn: { backgroundColor: AppConstants.buttonColor, alignItems: 'flex-end' },
  disabled: { opacity: 0.5 },
  knob: { height: '100%', aspectRatio: 1, borderRadius: 100, backgroundColor: AppConstants.whiteColor },
  version: { marginTop: 'auto', paddingVertical: 28, alignItems: 'center', gap: 12 },
  versionText: { fontSize: AppConstants.infoSize, color: look.secondaryText },
});
