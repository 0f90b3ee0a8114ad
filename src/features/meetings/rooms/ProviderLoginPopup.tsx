import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Checkbox } from '@/component/basic/Checkbox';
import { Field } from '@/component/basic/Field';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { isEmailAddress } from '@/controls/emailAddress';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { readLogin } from './online';
import { providers } from './providers';

interface ProviderLoginPopupProps {
  visibilty: boolean;
  /** Whether the last login was refused. */
  isError: boolean;
  /** The provider's row in the firm's list. */
  id: number;
  /** Whether the firm can be asked to remember the login. */
  showRemember?: boolean;
  onClick: (userName: string, password: string, isRemember: boolean) => void;
  onClose: (visibilty: boolean) => void;
}

/** Asks for the user's account at a provider. It begins with the login that the device has for that provider. */
export function ProviderLoginPopup({ visibilty, isError, id, showRemember, ...calls }: ProviderLoginPopupProps) {
  const provider = providers.find((one) => one.id === id)!;
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [errorMssage, setErrorMssage] = useState('');
  const [isPasswordHidden, setPasswordHidden] = useState(true);
  const [isRemember, setRemember] = useState(false);
  const passwordField = useRef<TextInput>(null);

  useEffect(() => {
    let isOpen = true;
    void readLogin(provider).then((login) => {
      if (!login || !isOpen) return;
      setUsername(login.UserName);
      setPassword(login.Password);
      setRemember(true);
    });
    return () => {
      isOpen = false;
    };
  }, [provider]);

  const type = (set: (text: string) => void) => (text: string) => {
    set(text);
    setErrorMssage('');
  };
  const onPressLogin = () => {
    const fault = !username
      ? 'Please enter email'
      : !isEmailAddress(username)
        ? 'Email is invalid'
        : !password && 'Please enter password';
    if (fault) setErrorMssage(fault);
    else calls.onClick(username, password, isRemember);
  };
  const onClose = () => {
    setRemember(false);
    calls.onClose(visibilty);
  };

  return (
    <PopupFrame visible={visibilty} label={`Login to ${provider.name}`} onClose={onClose}>
      <View style={styles.head}>
        <Text role="heading" style={[styles.provider, { color: provider.colour }]}>
          {provider.name}
        </Text>
        <IconButton icon="times" label="Close" onPress={onClose} />
      </View>
      <KeyboardScroll style={styles.scroll} contentContainerStyle={styles.fields}>
        {(isError || !!errorMssage) && (
          <Text kind="small" role="alert" style={styles.error}>
            {errorMssage || 'Login failed'}
          </Text>
        )}
        <Field
          label="Email"
          value={username}
          onChangeText={type(setUsername)}
          autoCorrect={false}
          autoCapitalize="none"
          inputMode="email"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordField.current?.focus()}
        />
        <Field
          ref={passwordField}
          label="Password"
          value={password}
          onChangeText={type(setPassword)}
          secureTextEntry={isPasswordHidden}
          autoCorrect={false}
          autoCapitalize="none"
          onSubmitEditing={onPressLogin}
          right={
            <IconButton
              icon={isPasswordHidden ? 'eye' : 'eye-slash'}
              label={isPasswordHidden ? 'Show password' : 'Hide password'}
              color={look.secondaryText}
              onPress={() => setPasswordHidden(!isPasswordHidden)}
            />
          }
        />
        {showRemember && <Checkbox label="Remember me" checked={isRemember} onChange={setRemember} />}
        <Button button_title="LOGIN" onPress={onPressLogin} buttonStyle={{ backgroundColor: provider.colour }} />
      </KeyboardScroll>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 6, paddingTop: 6 },
  provider: {
    flex: 1,
    paddingVertical: 10,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.headerSize,
    lineHeight: AppConstants.ScaledPixel[28],
  },
  scroll: { flexGrow: 0 },
  fields: { padding: 16, paddingTop: 8, gap: 10 },
  error: { color: look.delete },
});
