import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Button } from '../basic/Button';
import { IconButton } from '../basic/IconButton';
import { PopupFrame } from './PopupFrame';

interface FilterPopupProps {
  /** Whether a filter is in force: marks the icon. */
  isOn: boolean;
  /** A violet disc, for the lower right corner of a list, instead of an icon for the search bar. */
  floating?: boolean;
  /** The words of the two buttons. */
  titles?: readonly [reset: string, filter: string];
  /** Both close the popup, unless they return false. */
  onReset: () => unknown;
  onFilter: () => unknown;
  /** The place of the icon. */
  style?: StyleProp<ViewStyle>;
  /** The fields. Their values belong to the screen, so that those not applied yet are there at the next opening. */
  children: ReactNode;
}

/** The funnel that opens a list's filter, and the filter. */
export function FilterPopup(props: FilterPopupProps) {
  const { isOn, floating, titles = ['Reset', 'Filter'], onReset, onFilter, style, children } = props;
  const [isOpen, setOpen] = useState(false);
  const press = (act: () => unknown) => () => setOpen(act() === false);
  return (
    <>
      <IconButton
        icon="filter"
        label={isOn ? 'Open filter, in use' : 'Open filter'}
        size={AppConstants.ScaledPixel[floating ? 24 : 22]}
        color={floating ? AppConstants.whiteColor : AppConstants.buttonColor}
        onPress={() => setOpen(true)}
        style={[floating && styles.disc, style]}
      >
        {isOn && <View style={[styles.mark, floating && styles.discMark]} />}
      </IconButton>
      <PopupFrame visible={isOpen} title="Filter" onClose={() => setOpen(false)}>
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={styles.fields}>
          {children}
        </ScrollView>
        <View style={styles.buttons}>
          <Button kind="outline" button_title={titles[0]} onPress={press(onReset)} buttonStyle={styles.button} />
          <Button button_title={titles[1]} onPress={press(onFilter)} buttonStyle={styles.button} />
        </View>
      </PopupFrame>
    </>
  );
}

const discSize = AppConstants.ScaledPixel[56];

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
    backgroundColor: AppConstants.buttonColor,
    boxShadow: look.floatingShadow,
  },
  mark: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: look.badge,
    boxShadow: `0 0 0 2px ${AppConstants.whiteColor}`,
  },
  discMark: { top: -14, right: -14, width: 12, height: 12, borderRadius: 6 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  fields: { paddingHorizontal: 16, paddingBottom: 12, gap: 12 },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  button: { flex: 1 },
});
