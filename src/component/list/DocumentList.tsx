import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { saving } from '@/core/files';
import { trueName } from '@/core/fileTypes';
import { getFileIcon } from '@/core/text/format';
import { look } from '@/core/look';
import type { IconName } from '@/images/icons';

import { DashedLine } from '../basic/DashedLine';
import { Icon } from '../basic/Icon';
import { IconButton } from '../basic/IconButton';
import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';

interface DocumentListProps<T> {
  items: T[];
  keyExtractor: (item: T, index: number) => string | number;
  /** The file's name; its extension decides the icon, unless there is one for all. */
  valueExtractor: (item: T, index: number) => string | null | undefined;
  icon?: IconName;
  onPress: (item: T, index: number) => void;
  /** Shows an icon that does what `onDownload` says, else the same as a press on the row; on the page it saves the file. */
  canDownload?: boolean;
  onDownload?: (item: T, index: number) => void;
  canDelete?: boolean;
  onDelete?: (item: T, index: number) => void;
  /** For a screen of its own: higher rows with lines between them. */
  isLined?: boolean;
  /** On grey ground, the white card around the rows. */
  style?: StyleProp<ViewStyle>;
}

/** Documents by their names, each to open. */
export function DocumentList<T>({ items, keyExtractor, valueExtractor, onPress, ...rest }: DocumentListProps<T>) {
  return (
    <View style={rest.style}>
      {items.map((item, index) => {
        const name = trueName(valueExtractor(item, index) || 'Document'); // some records have lost the file's name
        return (
          <View key={keyExtractor(item, index)}>
            {rest.isLined && index > 0 && <DashedLine />}
            <View style={[styles.row, rest.isLined && styles.high]}>
              <Pressable
                role="button"
                aria-label={name}
                onPress={() => onPress(item, index)}
                style={({ pressed }) => [styles.document, pressed && styles.pressed]}
              >
                <Icon name={rest.icon ?? getFileIcon(name)} color={look.secondaryText} />
                <Text kind={rest.isLined ? 'name' : 'value'} style={styles.name}>
                  {name.replace(/_/g, '_\u200B')}
                </Text>
              </Pressable>
              {rest.canDownload && (
                <IconButton
                  icon="download"
                  label={`Download ${name}`}
                  size={AppConstants.ScaledPixel[22]}
                  color={AppConstants.buttonColor}
                  onPress={() => saving(() => (rest.onDownload ?? onPress)(item, index))}
                />
              )}
              {rest.canDelete && (
                <IconButton
                  icon="trash"
                  label={`Delete ${name}`}
                  size={AppConstants.ScaledPixel[22]}
                  color={look.delete}
                  onPress={() => rest.onDelete?.(item, index)}
                />
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  /** The icons at the right stand at the edge, with their targets around them. */
  row: { flexDirection: 'row', alignItems: 'center', marginRight: -11 },
  high: { minHeight: AppConstants.ScaledHeight[60] },
  document: {
    flex: 1,
    minHeight: AppConstants.ScaledHeight[44],
    paddingVertical: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  pressed: { opacity: 0.5 },
  /** Long names break after "_", which takes an invisible mark. */
  name: { flex: 1, minWidth: 0 },
});
