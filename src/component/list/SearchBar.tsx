import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Icon } from '../basic/Icon';
import { IconButton } from '../basic/IconButton';
import { TextInput } from '../basic/TextInput';

interface SearchBarProps {
  value: string;
  onChangeText: (text: string) => void;
  /** The search button or the keyboard's search key was pressed. */
  onSearch?: () => void;
  onReset?: () => void;
  /** Instead of search and reset: buttons of the screen's own, or null for none. The list then follows what is typed. */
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
      {followsTyping && <Icon name="search" size={AppConstants.ScaledPixel[20]} color={look.secondaryText} />}
      <TextInput
        aria-label={placeholder}
        placeholder={placeholder}
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={onSearch}
        returnKeyType="search"
        autoCorrect={false}
        autoCapitalize="none"
        clearButtonMode="unless-editing"
        style={[styles.input, inputStyle]}
      />
      {followsTyping ? (
        buttons
      ) : (
        <>
          <IconButton label="Search" icon="search" {...button} onPress={onSearch} />
          <IconButton label="Reset" icon="arrow-clockwise" {...button} onPress={onReset} />
        </>
      )}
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
    gap: 10,
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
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
