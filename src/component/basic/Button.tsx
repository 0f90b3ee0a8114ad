import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { IconName } from '@/images/icons';

import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';

interface ButtonProps {
  button_title: string;
  /** Tells what a press does, where the title stays although that changes. */
  does?: string;
  /** Before the title. */
  icon?: IconName;
  /** For an icon that tells something by its colour. */
  iconColor?: string;
  onPress?: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  /** `outline` is the second button in view, `delete` takes away what it stands at, `plain` is only its violet text. */
  kind?: 'filled' | 'outline' | 'delete' | 'plain';
  /** The size that buttons have in dialogs. */
  small?: boolean;
  disabled?: boolean;
}

export function Button({
  button_title,
  does = button_title,
  icon,
  iconColor,
  onPress,
  buttonStyle,
  kind = 'filled',
  small,
  disabled,
}: ButtonProps) {
  return (
    <Pressable
      role="button"
      does={does}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, small && styles.small, styles[kind], buttonStyle, disabled && styles.disabled]}
    >
      {({ pressed }) => (
        <>
          {pressed && <View style={[styles.tint, kind === 'filled' ? styles.darker : styles.tinted]} />}
          {icon && <Icon name={icon} size={20} color={iconColor ?? iconColour(kind, disabled)} />}
          <Text
            numberOfLines={1}
            style={[
              styles.title,
              small && styles.smallTitle,
              kind !== 'filled' && styles.violetTitle,
              kind === 'delete' && styles.redTitle,
              disabled && styles.disabledTitle,
            ]}
          >
            {button_title}
          </Text>
        </>
      )}
    </Pressable>
  );
}

const iconColour = (kind: ButtonProps['kind'], disabled?: boolean) =>
  disabled ? look.secondaryText : kind === 'filled' ? AppConstants.whiteColor : AppConstants.buttonColor;

const styles = StyleSheet.create({
  button: {
    height: AppConstants.ScaledHeight[50],
    paddingHorizontal: 12,
    borderRadius: 7,
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  small: { height: AppConstants.ScaledHeight[44] },
  filled: { backgroundColor: AppConstants.buttonColor },
  outline: { backgroundColor: AppConstants.whiteColor, borderWidth: 1.5, borderColor: look.violetOutline },
  delete: { backgroundColor: AppConstants.whiteColor, borderWidth: 1.5, borderColor: look.deleteOutline },
  plain: {},
  disabled: { backgroundColor: look.disabled, borderWidth: 0 },
  /** Browsers make no click of a press that ends on what goes with it. */
  tint: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  /** Over violet it gives the colour of a pressed button, and it darkens a button of any other colour alike. */
  darker: { backgroundColor: 'rgba(0, 0, 0, 0.23)' },
  tinted: { backgroundColor: look.paleViolet },
  title: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.buttonSize,
    color: AppConstants.whiteColor,
  },
  smallTitle: { fontSize: AppConstants.inputSize },
  violetTitle: { color: AppConstants.buttonColor },
  redTitle: { color: look.delete },
  disabledTitle: { color: look.secondaryText },
});
