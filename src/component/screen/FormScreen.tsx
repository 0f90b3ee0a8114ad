import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../basic/Button';
import type { HeaderProps } from './Header';
import { KeyboardScroll, type KeyboardScrollHandle } from './KeyboardScroll';
import { Screen } from './Screen';

interface Action {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}

/** Without `header_title` there is no header, for a form that is part of a screen. */
interface FormScreenProps extends HeaderProps {
  children: ReactNode;
  /** The main button, after the last field. */
  button?: Action;
  /** Stands at its left, such as "Reset". */
  secondButton?: Action;
  scrollRef?: Ref<KeyboardScrollHandle>;
}

/** A form: its fields keep clear of the keyboard, with the one in use and the next one in view. */
export function FormScreen({ children, button, secondButton, scrollRef, ...header }: FormScreenProps) {
  return (
    <Screen white {...header}>
      <KeyboardScroll ref={scrollRef} contentContainerStyle={styles.fields}>
        {children}
        {(button || secondButton) && (
          <View style={styles.buttons}>
            {secondButton && <FormButton kind="outline" {...secondButton} />}
            {button && <FormButton {...button} />}
          </View>
        )}
      </KeyboardScroll>
    </Screen>
  );
}

const FormButton = ({ title, ...rest }: Action & { kind?: 'outline' }) => (
  <Button {...rest} button_title={title} buttonStyle={styles.button} />
);

const styles = StyleSheet.create({
  fields: { padding: 16, gap: 10 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 10 },
  button: { flex: 1 },
});
