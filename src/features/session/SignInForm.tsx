/*
 * Signs the user in by name and password or through Office 365; both ways call loginUser, show a
 * message on failure and otherwise end in openApp. A remembered password is never put into the
 * field: placeholder signs stand there, and the real one is taken from the props when the form is
 * sent. openApp first stores what to remember, then settles whether the lock is offered, and
 * changes the navigation last.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Animated, Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Checkbox } from '@/component/basic/Checkbox';
import { Field } from '@/component/basic/Field';
import { IconButton } from '@/component/basic/IconButton';
import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { log } from '@/core/log';
import { look } from '@/core/look';
import { showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { store, updateNavigation } from '@/core/store';
import { onSucceeded } from '@/platform/otherWindows';

import { FirmHeading } from './FirmHeading';
import { getOffice365Token } from './office365';
import { loginUser } from './services';
import { complaintAbout, refusalText, remember, type Entry } from './signIn';

export interface SignInFormProps {
  /**
   * Not used for signing in itself; openApp needs it to decide whether to offer the lock.
   */
  hasSensor: boolean;
  hasOffice365: boolean;
  /** What the fields start with. */
  remembered: Entry;
}

/** Stands for the remembered password, which nobody gets to see. No key types these signs; what is typed replaces them. */
const unseen = '\uE000'.repeat(8);

export function SignInForm({ hasSensor, hasOffice365, remembered }: SignInFormProps) {
  // Chooses the labels and the keyboard, takes part in the check of the entry, and decides whether
  // a customer number is sent along.
  const { byEmail } = remembered;
  const [userName, setUserName] = useState(remembered.userName);
  // Without a remembered password the field starts empty. Otherwise it shows eight signs whatever
  // the length, so a password of 3 characters looks like one of 12.
  const [shownPassword, setShownPassword] = useState(remembered.password && unseen);
  // The first edit ends this state, since onChangeText strips all the signs: typing "a" after the
  // eight leaves "a", and deleting one of them leaves an empty field, not seven signs.
  const isRemembered = shownPassword === unseen;
  const password = isRemembered ? remembered.password : shownPassword;
  // Counts only for a typed password. While the signs stand there, the field stays hidden and has
  // no button to show it.
  const [isPasswordHidden, setPasswordHidden] = useState(true);
  const [isRememberEnabled, setRememberEnabled] = useState(true);
  const passwordField = useRef<TextInput>(null);

  // Whoever signs in next, in another window, finds nothing of the last one here.
  const forget = useEffectEvent(() => {
    // What somebody has typed over the signs is their own entry and stays.
    if (!isRemembered) return;
    setUserName('');
    setShownPassword('');
  });
  // Subscribes once, and what onSucceeded returns becomes the cleanup of the effect. As an effect
  // event, forget still sees the latest isRemembered although the list of dependencies is empty.
  useEffect(() => onSucceeded(forget), []);

  const [onPressLogin] = useAction(async () => {
    Keyboard.dismiss();
    // Carries the real password, never the signs, because password was already resolved above.
    const entry = { userName, password, byEmail };
    // Checked before anything is sent: a complaint is shown and the attempt ends without a
    // request.
    const complaint = complaintAbout(entry);
    if (complaint) return showFlashMessage(complaint);
    // With an email address null is sent in place of a customer number; with a user name the
    // number comes from the store, read at the moment of the press.
    const customerNumber = byEmail ? null : store.getState().customerNumber;
    try {
      await loginUser(userName, password, customerNumber);
    } catch (failure) {
      // Returning here keeps openApp from running, so a refused attempt changes neither the
      // remembered entry nor the navigation.
      return showFlashMessage(refusalText(failure, byEmail));
    }
    // An unticked box passes an empty object instead of nothing, because openApp writes it over
    // whatever an earlier sign-in left there.
    await openApp(hasSensor, isRememberEnabled ? remember(entry) : {});
  });

  // isSigningIn disables the button and changes its text while the action runs.
  const [onPressOffice365, isSigningIn] = useAction(async () => {
    // The token is awaited as an argument, so loginUser starts only once it is there; name and
    // password stay empty. Both steps lie inside signIn, so whileBusy covers the two together.
    const signIn = async () => loginUser('', '', store.getState().customerNumber, await getOffice365Token());
    try {
      await whileBusy(signIn, 'Please wait');
    } catch (failure) {
      log('Signing in with Office 365 failed', failure);
      // An Error is shown with its own message, anything else thrown through refusalText, worded
      // as for an email sign-in.
      return showFlashMessage(failure instanceof Error ? failure.message : refusalText(failure, true));
    }
    // There is no typed entry to keep here, so the empty object replaces one remembered earlier.
    await openApp(hasSensor, {});
  });

  return (
    <>
      <FadeIn delay={0}>
        <FirmHeading title="Sign in to Quorvane" />
      </FadeIn>
      <FadeIn delay={100}>
        <Text style={styles.prompt}>Enter your {byEmail ? 'work email' : 'user name'} & password</Text>
        <Field
          label={byEmail ? 'Work email address' : 'User name'}
          value={userName}
          onChangeText={setUserName}
          inputMode={byEmail ? 'email' : 'text'}
          autoComplete="username"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordField.current?.focus()}
        />
      </FadeIn>
      <FadeIn delay={120}>
        <Field
          ref={passwordField}
          label="Password"
          value={shownPassword}
          onChangeText={(text) => setShownPassword(text.replaceAll(unseen[0], ''))}
          onSubmitEditing={onPressLogin}
          secureTextEntry={isRemembered || isPasswordHidden}
          autoComplete="current-password"
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.password}
          right={
            !isRemembered && (
              <IconButton
                icon={isPasswordHidden ? 'eye' : 'eye-slash'}
                label={isPasswordHidden ? 'Show password' : 'Hide password'}
                color={look.secondaryText}
                onPress={() => setPasswordHidden(!isPasswordHidden)}
              />
            )
          }
        />
      </FadeIn>
      <FadeIn delay={140}>
        <Button button_title="Sign in" onPress={onPressLogin} buttonStyle={styles.button} />
      </FadeIn>
      <FadeIn delay={160}>
        <View style={styles.row}>
          <Checkbox label="Remember me" checked={isRememberEnabled} onChange={setRememberEnabled} />
          <Pressable
            role="link"
            style={({ pressed }) => [styles.link, pressed && styles.pressed]}
            onPress={() => RootNavigation.navigate(Routes.ForgotPassword)}
          >
            <Text style={styles.linkText}>Forgot Password?</Text>
          </Pressable>
        </View>
      </FadeIn>
      {hasOffice365 && (
        <>
          <FadeIn delay={160}>
            <View style={styles.or}>
              <View style={styles.line} />
              <Text style={styles.orText}>OR</Text>
              <View style={styles.line} />
            </View>
          </FadeIn>
          <FadeIn delay={140}>
            <Pressable
              role="button"
              disabled={isSigningIn}
              style={({ pressed }) => [styles.office365, (pressed || isSigningIn) && styles.pressed]}
              onPress={onPressOffice365}
            >
              <Picture source={require('@/images/office365.png')} size={AppConstants.ScaledPixel[25]} />
              <Text style={styles.office365Text}>
                {isSigningIn ? 'Signing in...' : 'Sign in with Office 365 Account'}
              </Text>
            </Pressable>
          </FadeIn>
        </>
      )}
    </>
  );
}

/**
 * Fades its children in once after mounting. With a delay of 160 they start to appear after 160 ms
 * and are fully visible after 360.
 */
function FadeIn({ delay, children }: { delay: number; children: ReactNode }) {
  // Made in an initializer so that the same value lasts through all renders; a new one on each key
  // press would start again from 0.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 200, delay, useNativeDriver: false }).start();
  }, [opacity, delay]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}

const { BooleanStatus, STORAGE_KEYS } = AppConstants;

/** After signing in: into the app, by way of the offer to lock it when the device can and the user was never asked. */
async function openApp(hasSensor: boolean, lastLoggedIn: object) {
  await writeDevice(STORAGE_KEYS.LastLoggedIn, lastLoggedIn);
  // A stored status of either kind leads straight into the app. With none stored, a device with a
  // sensor goes to the offer.
  const unlock = await readDevice(STORAGE_KEYS.TouchIdEnabled);
  // Without a sensor there is nothing to offer, so Disabled is stored as the answer. A later
  // sign-in then finds a status and skips the offer even if a sensor has become available.
  if (!unlock && !hasSensor) await writeDevice(STORAGE_KEYS.TouchIdEnabled, { status: BooleanStatus.Disabled });
  // Comes last, so both writes have finished before the screen changes.
  store.dispatch(updateNavigation(unlock || !hasSensor ? Routes.Application : Routes.FingerPrint));
}

/**
 * Must stand above the styles, which read these while the module loads.
 */
const { ScaledHeight, ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  prompt: {
    marginTop: 6,
    marginBottom: ScaledHeight[29],
    fontSize: AppConstants.inputSize,
    lineHeight: ScaledPixel[20],
    color: look.secondaryText,
  },
  password: { marginTop: 12 },
  button: { marginTop: 20 },
  row: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  link: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  linkText: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.buttonColor,
  },
  or: { marginTop: 14, marginBottom: 20, flexDirection: 'row', alignItems: 'center', gap: 14 },
  line: { flex: 1, height: 1, backgroundColor: AppConstants.borderColor },
  orText: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.infoSize, color: look.secondaryText },
  office365: {
    minHeight: ScaledHeight[50],
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: 1,
    borderColor: '#c9c9d4',
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  office365Text: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize },
});
