import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { IconButton } from './IconButton';
import { Text } from './Text';

interface ChipListProps<T> {
  items: T[];
  keyExtractor: (item: T, index: number) => string | number;
  valueExtractor: (item: T, index: number) => string;
  /** A caption above the chips, with a red star when the field is mandatory. */
  heading?: string;
  mandatory?: boolean;
  canRemove?: boolean;
  /** The list removes nothing itself. */
  onRemoveClicked?: (item: T, index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** What was chosen, such as people or cost centres. */
export function ChipList<T>({ items, keyExtractor, valueExtractor, heading, style, ...rest }: ChipListProps<T>) {
  return (
    <View style={[styles.list, style]}>
      {!!heading && (
        <Text kind="caption" style={styles.heading}>
          {heading}
          {rest.mandatory && <Text style={styles.star}> *</Text>}
        </Text>
      )}
      {items.map((item, index) => {
        const label = valueExtractor(item, index);
        return (
          <View key={keyExtractor(item, index)} style={styles.chip}>
            {/* A word that is too long, as an address, is cut. */}
            <Text kind="small" numberOfLines={/\s/.test(label) ? undefined : 1} style={styles.label}>
              {label}
            </Text>
            {rest.canRemove && (
              <IconButton
                icon="times"
                label={`Remove ${label}`}
                size={AppConstants.ScaledPixel[16]}
                color={AppConstants.buttonColor}
                onPress={() => rest.onRemoveClicked?.(item, index)}
                style={styles.remove}
              />
            )}
          </View>
        );
      })}
    </View>
  );
}

const height = AppConstants.ScaledHeight[32];

const styles = StyleSheet.create({
  /** Lets a press beside the chips through to the field that they are in. */
  list: { pointerEvents: 'box-none', flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  heading: { pointerEvents: 'none', width: '100%', marginBottom: -4 },
  star: { color: look.delete },
  chip: {
    maxWidth: '100%',
    minHeight: height,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: height / 2,
    backgroundColor: look.paleViolet,
  },
  label: { flexShrink: 1, paddingVertical: 7, fontFamily: AppConstants.mediumFont },
  /** The finger's 44 points reach over the chip's edges. */
  remove: { marginVertical: -6, marginLeft: -6, marginRight: -18 },
});
