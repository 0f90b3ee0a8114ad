/*
 * Draws a row of icon buttons that behaves as a radio group. It keeps no state: a press reports
 * the name through onChange, and the highlight moves once the caller passes that name back as
 * chosen. Pressing the chosen icon reports it again.
 */
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { IconName } from '@/images/icons';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';

/**
 * Name is inferred from the options, which ties chosen and onChange to the same literals.
 */
interface ViewSwitchProps<Name extends string> {
  /**
   * Names must differ, as they are also the React keys. The label is not drawn; it gives the icon
   * its accessible name.
   */
  options: readonly { name: Name; icon: IconName; label: string }[];
  chosen: Name;
  onChange: (name: Name) => void;
}

/** Icons at the right that switch between several ways to show the same. */
export const ViewSwitch = <Name extends string>({ options, chosen, onChange }: ViewSwitchProps<Name>) => (
  <View role="radiogroup" style={styles.row}>
    {options.map(({ name, icon, label }) => (
      <Pressable
        key={name}
        role="radio"
        aria-label={label}
        aria-checked={name === chosen}
        onPress={() => onChange(name)}
        style={styles.option}
      >
        <Icon name={icon} color={name === chosen ? AppConstants.buttonColor : look.secondaryText} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end' },
  option: {
    width: AppConstants.ScaledWidth[44],
    height: AppConstants.ScaledHeight[44],
    alignItems: 'center',
    justifyContent: 'center',
  },
});
