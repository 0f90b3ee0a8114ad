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
    <View style={[styles.list, !heading && styles.inset, style]}>
      {!!heading && (
        <Text style={styles.heading}>
          {heading}
          {rest.mandatory && <Text style={styles.star}> *</Text>}
        </Text>
      )}
      {items.map((item, index) => {
        const label = valueExtractor(item, index);
        return (
          <View key={keyExtractor(item, index)} style={styles.chip}>
            <Text style={styles.label}>{label}</Text>
            {rest.canRemove && (
              <IconButton
                icon="times"
                label={`Remove ${label}`}
                size={AppConstants.ScaledPixel[16]}
                color={look.secondaryText}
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

const styles = StyleSheet.create({
  list: { gap: 8 },
  inset: { paddingHorizontal: 10 },
  heading: { fontSize: AppConstants.labelSize, lineHeight: 16, color: look.secondaryText },
  star: { color: look.delete },
  chip: {
    minHeight: 36,
    paddingLeft: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 7,
    backgroundColor: look.hairline,
  },
  label: { flex: 1, paddingVertical: 8, fontSize: AppConstants.infoSize, lineHeight: AppConstants.ScaledPixel[18] },
  remove: { marginVertical: -4 },
});
