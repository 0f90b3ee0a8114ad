import { StyleSheet, type StyleProp, type TextStyle, type View, type ViewStyle } from 'react-native';
import type { Ref } from 'react';

import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';

interface DropdownFieldProps {
  /** The caption; `defaultText` serves as one too. */
  heading?: string;
  /** Stands in the field while nothing is chosen. */
  defaultText?: string;
  /** For choices that speak for themselves. */
  noCaption?: boolean;
  /** The label of what is chosen. */
  value: string;
  isOpen: boolean;
  onPress: () => void;
  disabled?: boolean;
  fault?: Fault;
  mandatory?: boolean;
  lines?: number;
  style?: StyleProp<ViewStyle>;
  inputTextStyle?: StyleProp<TextStyle>;
  fieldRef?: Ref<View>;
}

/** The closed dropdown. */
export function DropdownField({
  heading,
  defaultText,
  noCaption,
  value,
  isOpen,
  disabled,
  inputTextStyle,
  ...rest
}: DropdownFieldProps) {
  const colour = StyleSheet.flatten(inputTextStyle)?.color ?? look.secondaryText;
  const caption = heading || defaultText || '';
  return (
    <Field
      {...rest}
      label={value ? caption : defaultText || caption}
      noCaption={noCaption || !caption || caption === value}
      value={value}
      disabled={disabled}
      textStyle={inputTextStyle}
      right={
        <Icon
          name={isOpen ? 'angle-up' : 'angle-down'}
          size={AppConstants.ScaledPixel[22]}
          color={disabled ? AppConstants.lightGrayColor : String(colour)}
        />
      }
    />
  );
}
