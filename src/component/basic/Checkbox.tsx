import { useRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';

import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { useFault } from './useFault';

interface CheckboxProps {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** Only the box; a screen reader still says the label. */
  hideLabel?: boolean;
  disabled?: boolean;
  fault?: Fault;
  style?: StyleProp<ViewStyle>;
}

export function Checkbox({ label, checked, onChange, hideLabel, disabled, fault, style }: CheckboxProps) {
  const row = useRef<View>(null);
  useFault(fault, row);
  return (
    <Pressable
      ref={row}
      role="checkbox"
      aria-checked={checked}
      aria-label={label}
      disabled={disabled}
      onPress={() => onChange(!checked)}
      style={[styles.row, style]}
    >
      {({ pressed }) => (
        <>
          <View
            style={[
              styles.box,
              pressed && styles.pressed,
              checked && styles.checked,
              fault && styles.faulty,
              disabled && styles.disabled,
            ]}
          >
            {checked && <Icon name="check" size={14} color={disabled ? look.secondaryText : AppConstants.whiteColor} />}
          </View>
          {!hideLabel && (
            <Text kind="value" style={styles.label}>
              {label}
            </Text>
          )}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, minWidth: 44, flexDirection: 'row', alignItems: 'center', gap: 11 },
  box: {
    width: 18,
    height: 18,
    borderRadius: 2,
    borderWidth: 1.5,
    borderColor: look.secondaryText,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { borderColor: AppConstants.buttonColor, backgroundColor: look.paleViolet },
  checked: { borderColor: AppConstants.buttonColor, backgroundColor: AppConstants.buttonColor },
  faulty: { borderColor: look.delete },
  disabled: { borderColor: look.dashedLine, backgroundColor: look.disabled },
  label: { flexShrink: 1 },
});
