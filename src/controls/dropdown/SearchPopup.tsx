import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { Text } from '@/component/basic/Text';
import { TextInput } from '@/component/basic/TextInput';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { staysAtEnter } from '@/platform/keyboard';

import { listHeight } from './dropdown';

const searchHeight = AppConstants.ScaledHeight[56];

interface SearchPopupProps {
  visible: boolean;
  onClose: () => void;
  label?: string;
  placeholder?: string;
  search: string;
  onSearch: (text: string) => void;
  /** The keyboard's return key. */
  onReturn?: () => void;
  /** Why the text is refused; it is red then. */
  warning?: string;
  /** How many there are to search; the popup keeps its height while fewer are found. */
  rows: number;
  style?: StyleProp<ViewStyle>;
  /** The list of what was found. */
  children: ReactNode;
}

/** A popup with a search field over a list. */
export function SearchPopup({
  placeholder = 'Search',
  search,
  onSearch,
  onReturn,
  warning,
  rows,
  style,
  children,
  ...frame
}: SearchPopupProps) {
  return (
    <PopupFrame {...frame} cornerClose style={[styles.popup, { height: searchHeight + listHeight(rows) }, style]}>
      {!!warning && (
        <Text role="alert" style={styles.warning}>
          {warning}
        </Text>
      )}
      <View style={styles.search}>
        <Icon name="search" size={AppConstants.ScaledPixel[22]} color={look.secondaryText} />
        <TextInput
          aria-label={placeholder}
          placeholder={placeholder}
          value={search}
          onChangeText={onSearch}
          onSubmitEditing={onReturn}
          {...staysAtEnter}
          autoCapitalize="none"
          autoCorrect={false}
          clearButtonMode="always"
          style={[styles.input, !!warning && styles.refused]}
        />
      </View>
      {children}
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  popup: { maxHeight: '60%' },
  search: {
    height: searchHeight,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderColor: AppConstants.borderColor,
  },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: AppConstants.regularFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.headerColor,
  },
  refused: { color: look.delete },
  warning: { paddingHorizontal: 16, paddingTop: 12, fontSize: AppConstants.infoSize, color: look.delete },
});
