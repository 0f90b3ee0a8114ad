import { useRef } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { Field } from '@/component/basic/Field';
import AppConstants from '@/core/AppConstants';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { showAlert } from '@/core/messages';
import { Routes } from '@/core/routes';
import { wordsOf } from '@/core/sending/result';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useAction } from '@/core/sending/useAction';
import { store, updateNavigation } from '@/core/store';
import { useForm } from '@/core/useForm';
import { clearUserInfo } from '@/core/user';

import { PasswordForm } from './PasswordForm';
import { changeChecks, noPasswords } from './passwords';
import { ChangePassword, isPassword } from './services';
import type { Remembered } from './signIn';

const { LastLoggedIn } = AppConstants.STORAGE_KEYS;
const changedBefore = 'Your password is changed already, to the new one that you typed first.';
const hidden = { secureTextEntry: true, autoCapitalize: 'none', autoCorrect: false } as const;

export function ChangePasswordScreen() {
  const { form, passes, text } = useForm(noPasswords, { name: null, asksToLeave: false });
  const freshField = useRef<TextInput>(null);
  const confirmedField = useRef<TextInput>(null);
  const sendOnce = useSendOnce(null);

  const [onPressChange] = useAction(async () => {
    Keyboard.dismiss();
    if (!passes(changeChecks)) return;
    const change = () => ChangePassword(form.old, form.fresh, form.confirmed);
    const result = await sendOnce(form.fresh, change, isPassword, changedBefore);
    const last = await readDevice<Remembered>(LastLoggedIn);
    if (last) await writeDevice(LastLoggedIn, { ...last, password: '' }); // the name is still right
    const message = wordsOf(result, AppConstants.SuccessMessage.success);
    showAlert('Quorvane', `\n${message}`, 'OK', undefined, undefined, signOut);
  });

  return (
    <PasswordForm
      picture={require('@/images/change-password.png')}
      title="Change Password"
      button={{ title: 'CHANGE PASSWORD', onPress: onPressChange }}
    >
      <Field
        {...hidden}
        label="Old Password"
        {...text('old')}
        autoComplete="current-password"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => freshField.current?.focus()}
      />
      <Field
        {...hidden}
        ref={freshField}
        label="New Password"
        {...text('fresh')}
        autoComplete="new-password"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => confirmedField.current?.focus()}
      />
      <Field
        {...hidden}
        ref={confirmedField}
        label="Confirm Password"
        {...text('confirmed')}
        autoComplete="new-password"
        returnKeyType="done"
      />
    </PasswordForm>
  );
}

const signOut = () => clearUserInfo(() => store.dispatch(updateNavigation(Routes.Login)));
