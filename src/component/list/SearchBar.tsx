import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { staysAtEnter } from '@/platform/keyboard';

import { Icon } from '../basic/Icon';
import { IconButton } from '../basic/IconButton';
import { TextInput } from '../basic/TextInput';

interface SearchBarProps {
  value: string;
  onChangeText: (text: string) => void;
  /** The search button or the keyboard's search key was pressed. */
  onSearch?: () => void;
  onReset?: () => void;
  /**
   * In the place of reset: buttons of the screen's own, or null for none. The list then follows what is typed, and there
   * is a search button only if `onSearch` says what it does.
   */
  buttons?: ReactNode;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** The row above a list: what to look for, search, and all rows again. */
export function SearchBar({
  value,
  onChangeText,
  onSearch,
  onReset,
  buttons,
  placeholder = 'Search',
  style,
  inputStyle,
}: SearchBarProps) {
  const followsTyping = buttons !== undefined;
  return (
    <View style={[styles.bar, style]}>
      {followsTyping && !onSearch && (
        <Icon name="search" size={AppConstants.ScaledPixel[20]} color={look.secondaryText} style={styles.glass} />
      )}
      <TextInput
        aria-label={placeholder}
        placeholder={placeholder}
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={onSearch}
        {...staysAtEnter}
        returnKeyType="search"
        autoCorrect={false}
        autoCapitalize="none"
        clearButtonMode="unless-editing"
        style={[styles.input, inputStyle]}
      />
      {(!followsTyping || onSearch) && <IconButton label="Search" icon="search" {...button} onPress={onSearch} />}
      {followsTyping ? buttons : <IconButton label="Reset" icon="arrow-clockwise" {...button} onPress={onReset} />}
    </View>
  );
}

const button = { size: AppConstants.ScaledPixel[20], color: AppConstants.buttonColor };

const styles = StyleSheet.create({
  bar: {
    minHeight: AppConstants.ScaledHeight[44] + 2,
    margin: 12,
    marginHorizontal: 16,
    paddingLeft: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  glass: { marginRight: 10 },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    fontFamily: AppConstants.regularFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.headerColor,
  },
});
