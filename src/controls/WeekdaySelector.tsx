import { StyleSheet, View } from 'react-native';
import { useRef } from 'react';

import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { useFault } from '@/component/basic/useFault';
import AppConstants from '@/core/AppConstants';
import { weekdays } from '@/core/dates';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';

interface WeekdaySelectorProps {
  title: string;
  /** Names of weekdays, as "Monday". */
  selectedDays: string[];
  /** Told all that are on, from Monday to Sunday. */
  onDaySelect: (days: string[]) => void;
  /** Two letters for each day, as "MO", and the title only for screen readers. */
  isCompact?: boolean;
  fault?: Fault;
}

export function WeekdaySelector({ title, selectedDays, onDaySelect, isCompact, fault }: WeekdaySelectorProps) {
  const frame = useRef<View>(null);
  useFault(fault, frame);
  return (
    <View ref={frame} role="group" aria-label={title} style={!isCompact && styles.frame}>
      {!isCompact && <Text kind="name">{title}</Text>}
      <View style={styles.days}>
        {weekdays.map((day) => {
          const isOn = selectedDays.includes(day);
          return (
            <Pressable
              key={day}
              role="checkbox"
              aria-label={day}
              aria-checked={isOn}
              onPress={() => onDaySelect(weekdays.filter((one) => selectedDays.includes(one) !== (one === day)))}
              style={({ pressed }) => [
                styles.day,
                isOn && styles.on,
                fault && styles.faulty,
                pressed && styles.pressed,
              ]}
            >
              <Text style={[styles.letter, isCompact && styles.letters, isOn && styles.letterOn]}>
                {isCompact ? day.slice(0, 2).toUpperCase() : day[0]}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const size = AppConstants.ScaledPixel[44];

const styles = StyleSheet.create({
  frame: { gap: 8, marginTop: 8 },
  days: { flexDirection: 'row', justifyContent: 'space-between', gap: 2 },
  day: {
    width: size,
    flexShrink: 1,
    aspectRatio: 1,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f6f6f6',
  },
  on: { backgroundColor: AppConstants.buttonColor },
  faulty: { borderWidth: 1, borderColor: look.delete },
  pressed: { opacity: 0.6 },
  letter: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize, color: look.secondaryText },
  letters: { fontSize: AppConstants.infoSize },
  letterOn: { color: AppConstants.whiteColor },
});
