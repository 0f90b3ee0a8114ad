import { StyleSheet, View } from 'react-native';

import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { TextInput } from '@/component/basic/TextInput';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';

import { typedTime } from './itineraryOption';

interface DurationFieldProps {
  label: string;
  hours: string;
  minutes: string;
  onChange: (part: 'hours' | 'minutes', text: string) => void;
  fault?: Fault;
}

/** How long a journey takes: hours and minutes in one field. */
export function DurationField({ label, hours, minutes, onChange, fault }: DurationFieldProps) {
  const part = (name: 'hours' | 'minutes', value: string, limit: number, hint: string) => (
    <TextInput
      aria-label={`${label}, ${name}`}
      {...(fault && { 'aria-invalid': true })}
      placeholder={hint}
      inputMode="numeric"
      maxLength={10}
      value={value}
      onChangeText={(text) => onChange(name, typedTime(text, value, limit))}
      style={[styles.part, name === 'hours' && styles.hours]}
    />
  );
  return (
    <Field label={label} mandatory value=" " fault={fault}>
      <View style={styles.parts}>
        {part('hours', hours, 100, 'HH')}
        <Text style={styles.colon}>:</Text>
        {part('minutes', minutes, 60, 'MM')}
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  /** Over the field, whose caption stays in view. */
  parts: {
    ...StyleSheet.absoluteFill,
    paddingTop: AppConstants.ScaledPixel[16],
    flexDirection: 'row',
    alignItems: 'stretch',
  },
  part: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontFamily: AppConstants.regularFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.headerColor,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  hours: { flexGrow: 0, flexBasis: AppConstants.ScaledWidth[24] },
  colon: { alignSelf: 'center', paddingHorizontal: 4, fontSize: AppConstants.inputSize, color: look.secondaryText },
});
