import { useState, type ReactNode, type Ref } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextInput as PlatformInput,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Text } from './Text';
import { TextInput } from './TextInput';

interface FieldProps extends Omit<TextInputProps, 'style' | 'placeholder' | 'onPress' | 'editable'> {
  /** Stands in the empty field, and as a caption above what is filled in. */
  label: string;
  /** For values that speak for themselves, such as dates. */
  noCaption?: boolean;
  value?: string;
  /** Makes the field a button that shows its value, for what is chosen instead of typed. */
  onPress?: () => void;
  disabled?: boolean;
  /** Icons before and after the text. */
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PlatformInput>;
}

/** The bordered field of every form: to type in or, with `onPress`, to choose in. */
export function Field({ label, noCaption, value = '', onPress, disabled, left, right, style, ...input }: FieldProps) {
  const [focused, setFocused] = useState(false);
  const captioned = !noCaption && value !== '';
  const frame = [styles.field, focused && styles.focused, disabled && styles.disabled, style];
  const text = [styles.text, captioned && styles.belowCaption, disabled && styles.disabledText];
  const caption = captioned && (
    <Text numberOfLines={1} aria-hidden style={styles.caption}>
      {label}
    </Text>
  );

  if (onPress) {
    return (
      <Pressable
        role="button"
        aria-label={value ? `${label}, ${value}` : label}
        disabled={disabled}
        onPress={onPress}
        style={frame}
      >
        {left}
        <View style={styles.middle}>
          {caption}
          <Text numberOfLines={1} style={[text, !value && styles.empty]}>
            {value || label}
          </Text>
        </View>
        {right && <View style={styles.right}>{right}</View>}
      </Pressable>
    );
  }
  return (
    <View style={frame}>
      {left}
      <View style={styles.middle}>
        {caption}
        <TextInput
          aria-label={label}
          placeholder={label}
          {...input}
          value={value}
          editable={!disabled}
          onFocus={(event) => {
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          style={text}
        />
      </View>
      {right && <View style={styles.right}>{right}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: AppConstants.ScaledHeight[56],
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  focused: { borderColor: AppConstants.buttonColor, borderWidth: 1.5, paddingHorizontal: 13.5 },
  disabled: { backgroundColor: look.field },
  middle: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  /** An icon alone stands 14 from the edge, and one to press has its whole place around it. */
  right: { minWidth: 44, marginLeft: -8, marginRight: -11, flexDirection: 'row', justifyContent: 'center' },
  caption: {
    position: 'absolute',
    top: 8,
    fontSize: AppConstants.labelSize,
    lineHeight: AppConstants.ScaledPixel[16],
    color: look.secondaryText,
  },
  text: {
    paddingVertical: 0,
    fontFamily: AppConstants.regularFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.headerColor,
  },
  belowCaption: { paddingTop: 16 },
  empty: { color: look.secondaryText },
  disabledText: { color: AppConstants.lightGrayColor },
});
