import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { IconButton } from '../basic/IconButton';
import { TextInput } from '../basic/TextInput';

interface SearchBarProps {
  value: string;
  onChangeText: (text: string) => void;
  /** The search button or the keyboard's search key was pressed. */
  onSearch: () => void;
  onReset: () => void;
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
  placeholder = 'Search',
  style,
  inputStyle,
}: SearchBarProps) {
  return (
    <View style={[styles.bar, style]}>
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
      <IconButton label="Search" icon="search" {...button} onPress={onSearch} />
      <IconButton label="Reset" icon="arrow-clockwise" {...button} onPress={onReset} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: AppConstants.ScaledHeight[44],
    margin: 12,
    marginHorizontal: 16,
    paddingRight: 4,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingLeft: 14,
    fontFamily: AppConstants.regularFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.headerColor,
  },
  button: { width: AppConstants.ScaledWidth[40], height: AppConstants.ScaledHeight[40] },
});

const button = { size: AppConstants.ScaledPixel[20], color: AppConstants.buttonColor, style: styles.button };
