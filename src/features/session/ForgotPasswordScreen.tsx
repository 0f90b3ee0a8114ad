import { Keyboard, StyleSheet } from 'react-native';

import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { accepted } from '@/core/sending/accepted';
import { messageOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useForm } from '@/core/useForm';

import { PasswordForm } from './PasswordForm';
import { forgotten, forgottenChecks } from './passwords';
import { forgotPassword } from './services';

export function ForgotPasswordScreen() {
  const { form, passes, text } = useForm(forgotten, { asksToLeave: false });

  const [onPressForgot] = useAction(async () => {
    Keyboard.dismiss();
    if (!passes(forgottenChecks)) return;
    const result = await accepted(forgotPassword(form.email));
    showFlashMessage(messageOf(result, AppConstants.SuccessMessage.success));
    RootNavigation.goBack();
  });

  return (
    <PasswordForm
      picture={require('@/images/forgot-password.png')}
      title="Forgot Password?"
      button={{ title: 'SUBMIT', onPress: onPressForgot }}
    >
      <Text style={styles.text}>{'Enter the email address\nassociated with your account.'}</Text>
      <Text style={styles.text}>{'We will email you a link to reset\nyour password.'}</Text>
      <Field
        label="Enter Email Address"
        {...text('email')}
        onSubmitEditing={onPressForgot}
        inputMode="email"
        autoComplete="email"
        spellCheck={false}
        autoCorrect={false}
        autoCapitalize="none"
        style={styles.field}
      />
    </PasswordForm>
  );
}

const styles = StyleSheet.create({
  text: {
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[22],
    color: look.secondaryText,
    textAlign: 'center',
  },
  field: { marginTop: 14 },
});
