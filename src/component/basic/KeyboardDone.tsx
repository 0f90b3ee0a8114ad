import { Keyboard, StyleSheet } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { KeyboardBar } from '@/platform/keyboard';

import { Pressable } from './Pressable';
import { Text } from './Text';

/** Closes an iPhone's keyboard, whose return key begins a new line in long texts. The text field names it. */
export const KeyboardDone = ({ nativeID }: { nativeID: string }) =>
  KeyboardBar && (
    <KeyboardBar nativeID={nativeID} backgroundColor={look.field}>
      <Pressable role="button" onPress={() => Keyboard.dismiss()} style={styles.done}>
        <Text style={styles.title}>Done</Text>
      </Pressable>
    </KeyboardBar>
  );

const styles = StyleSheet.create({
  done: { alignSelf: 'flex-end', minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
  title: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize, color: AppConstants.buttonColor },
});
