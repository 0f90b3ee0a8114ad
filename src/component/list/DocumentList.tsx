import { Pressable, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { getFileIcon } from '@/core/format';
import { look } from '@/core/look';

import { Icon } from '../basic/Icon';
import { IconButton } from '../basic/IconButton';
import { Text } from '../basic/Text';

interface DocumentListProps<T> {
  items: T[];
  keyExtractor: (item: T, index: number) => string | number;
  /** The file's name; its extension decides the icon. */
  valueExtractor: (item: T, index: number) => string;
  onPress: (item: T, index: number) => void;
  /** Shows an icon that does the same as a press on the row, or what `onDownload` says. */
  canDownload?: boolean;
  onDownload?: (item: T, index: number) => void;
  canDelete?: boolean;
  onDelete?: (item: T, index: number) => void;
}

export function DocumentList<T>({ items, keyExtractor, valueExtractor, onPress, ...rest }: DocumentListProps<T>) {
  return (
    <View style={styles.list}>
      {items.map((item, index) => {
        const name = valueExtractor(item, index);
        return (
          <View key={keyExtractor(item, index)} style={styles.row}>
            <Pressable role="button" onPress={() => onPress(item, index)} style={styles.document}>
              <Icon name={getFileIcon(name)} color={look.secondaryText} />
              <Text style={styles.name}>{name}</Text>
            </Pressable>
            {rest.canDownload && (
              <IconButton
                icon="download"
                label={`Download ${name}`}
                size={AppConstants.ScaledPixel[20]}
                onPress={() => (rest.onDownload ?? onPress)(item, index)}
              />
            )}
            {rest.canDelete && (
              <IconButton
                icon="trash"
                label={`Delete ${name}`}
                size={AppConstants.ScaledPixel[20]}
                color={look.delete}
                onPress={() => rest.onDelete?.(item, index)}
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
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  document: {
    flex: 1,
    minHeight: AppConstants.ScaledHeight[50],
    paddingHorizontal: 14,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  name: { flex: 1, fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[20] },
});
