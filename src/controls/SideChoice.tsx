import { useRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { useFault } from '@/component/basic/useFault';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';

type Value = string | number | boolean;

interface Common<V extends Value> {
  label: string;
  /** The values with their words. */
  options: readonly (readonly [value: V, text: string])[];
  /** The label above instead of beside the choices, which take the whole width; for more of them, or longer words. */
  labelAbove?: boolean;
  /** Beside a field: as high, and the label only for screen readers. */
  besideField?: boolean;
  mandatory?: boolean;
  disabled?: boolean;
  fault?: Fault;
  style?: StyleProp<ViewStyle>;
}

interface One<V extends Value> extends Common<V> {
  several?: false;
  /** A number and its text are the same choice. */
  value: Value | null | undefined;
  onChange: (value: V) => void;
}

interface Several<V extends Value> extends Common<V> {
  several: true;
  value: readonly Value[];
  /** Told all that are chosen, in the order of the options. */
  onChange: (values: V[]) => void;
}

export const yesOrNo = [
  [true, 'Yes'],
  [false, 'No'],
] as const;

/** A few choices side by side, all in view: one of them, or any. */
export function SideChoice<V extends Value>(props: One<V> | Several<V>) {
  const { label, options, several, labelAbove = several, besideField, mandatory, disabled, fault, style } = props;
  const frame = useRef<View>(null);
  useFault(fault, frame);

  const isLong = !several && options.length > 4; // four to a line then
  const chosen = (props.several ? props.value : [props.value]).map(String);
  const press = (value: V) => {
    if (!props.several) return props.onChange(value);
    const isOn = (one: V) => chosen.includes(String(one)) !== (one === value);
    props.onChange(options.map(([one]) => one).filter(isOn));
  };

  return (
    <View
      ref={frame}
      role={several ? 'group' : 'radiogroup'}
      aria-label={label}
      style={[labelAbove ? styles.column : styles.row, style]}
    >
      {!besideField && (
        <Text kind={labelAbove ? 'small' : 'value'} style={labelAbove ? styles.above : styles.beside}>
          {label}
          {mandatory && <Text style={styles.star}> *</Text>}
        </Text>
      )}
      <View
        style={[
          styles.options,
          several ? styles.apart : styles.joined,
          besideField ? styles.all : !labelAbove && styles.right,
          !several && disabled && styles.disabled,
          !several && fault && styles.faulty,
        ]}
      >
        {options.map(([value, text]) => {
          const isChosen = chosen.includes(String(value));
          return (
            <Pressable
              key={String(value)}
              role={several ? 'checkbox' : 'radio'}
              aria-checked={isChosen}
              disabled={disabled}
              onPress={() => press(value)}
              style={({ pressed }) => [
                styles.option,
                several ? styles.single : isLong && styles.quarter,
                besideField && styles.high,
                (isChosen || pressed) && styles.pale,
                isChosen && styles.chosen,
                disabled && (isChosen ? styles.chosenDisabled : several && styles.disabled),
              ]}
            >
              {several && isChosen && (
                <Icon
                  name="check"
                  size={AppConstants.ScaledPixel[18]}
                  color={disabled ? look.secondaryText : AppConstants.buttonColor}
                />
              )}
              <Text
                kind="small"
                style={[
                  styles.text,
                  isChosen && !disabled && styles.chosenText,
                  disabled && !isChosen && styles.disabledText,
                ]}
              >
                {text}
              </Text>
            </Pressable>
          );
        })}
        {isLong && Array.from({ length: -options.length & 3 }, (_, i) => <View key={i} style={styles.quarter} />)}
      </View>
      {fault?.words && (
        <Text kind="caption" style={styles.words}>
          {fault.words}
        </Text>
      )}
    </View>
  );
}

const height = AppConstants.ScaledHeight[44];

const styles = StyleSheet.create({
  /** On a narrow screen the choices move below their label. */
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 6 },
  column: { gap: 6 },
  beside: { flexGrow: 1000, flexShrink: 1, flexBasis: AppConstants.ScaledWidth[80] },
  above: { color: look.secondaryText },
  star: { color: look.delete },
  right: { flexGrow: 1, minWidth: AppConstants.ScaledWidth[206], maxWidth: '100%' },
  all: { flexGrow: 1 },
  high: { minHeight: AppConstants.ScaledHeight[56], paddingHorizontal: 6 },
  options: { flexDirection: 'row', flexWrap: 'wrap' },
  joined: {
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  apart: { gap: 8 },
  faulty: { borderColor: look.delete },
  option: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: height,
    margin: -1,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: 7,
  },
  single: {
    flexGrow: 0,
    margin: 0,
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    backgroundColor: AppConstants.whiteColor,
  },
  quarter: { flexGrow: 1, flexBasis: '22%' },
  pale: { backgroundColor: look.paleViolet },
  chosen: { borderColor: AppConstants.buttonColor },
  disabled: { backgroundColor: look.field, borderColor: AppConstants.borderColor },
  chosenDisabled: { backgroundColor: look.disabled, borderColor: look.dashedLine },
  text: { fontFamily: AppConstants.mediumFont, color: look.secondaryText, textAlign: 'center' },
  chosenText: { color: AppConstants.buttonColor },
  disabledText: { color: AppConstants.lightGrayColor },
  words: { color: look.delete },
});
