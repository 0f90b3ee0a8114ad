import { StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import type { ReactNode } from 'react';

import AppConstants from '@/core/AppConstants';
import type { Target } from '@/core/finger';
import type { IconName } from '@/images/icons';

import { Icon } from './Icon';
import { Picture } from './Picture';
import { Pressable } from './Pressable';

interface IconButtonProps {
  /** What a screen reader says. */
  label: string;
  onPress?: () => void;
  icon?: IconName | null;
  /** Instead of the icon: one of the app's pictures. */
  image?: ImageSourcePropType | null;
  size?: number;
  color?: string;
  disabled?: boolean;
  /** See `Pressable`. */
  target?: Target;
  style?: StyleProp<ViewStyle>;
  /** Drawn over the icon, such as a `Badge`. */
  children?: ReactNode;
}

/** An icon to press. However small the icon, the finger has 44 points. */
export function IconButton({
  label,
  onPress,
  icon,
  image,
  size,
  color,
  disabled,
  target,
  style,
  children,
}: IconButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      target={target}
      onPress={onPress}
      style={({ pressed }) => [styles.button, (pressed || disabled) && styles.faded, style]}
    >
      <View>
        {image ? (
          <Picture source={image} size={size ?? 25} color={color} />
        ) : (
          icon && <Icon name={icon} size={size} color={color} />
        )}
        {children}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: AppConstants.ScaledWidth[44],
    height: AppConstants.ScaledHeight[44],
    alignItems: 'center',
    justifyContent: 'center',
  },
  faded: { opacity: 0.5 },
});
