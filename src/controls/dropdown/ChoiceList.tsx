import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { listPadding, rowHeight, type Extractors } from './dropdown';

interface ChoiceListProps<T> extends Extractors<T> {
  items: T[];
  isChosen: (item: T, index: number) => boolean;
  onPress: (item: T, index: number) => void;
  /** Ticks before the rows instead of one mark after the chosen row. */
  multiple?: boolean;
  /** How many lines a row may take; all that it needs without it. */
  lines?: number;
  /** How far a row is moved in, for those of a tree. */
  levelOf?: (item: T) => number;
  rowStyle?: StyleProp<ViewStyle>;
  selectedRowStyle?: StyleProp<ViewStyle>;
  rowTextStyle?: StyleProp<TextStyle>;
  selectedRowTextStyle?: StyleProp<TextStyle>;
}

/** The rows of every dropdown and pick list. */
export function ChoiceList<T>({ items, rowKeyExtractor, isChosen, multiple, ...rest }: ChoiceListProps<T>) {
  const [goesOn, setGoesOn] = useState(false);
  const sizes = useRef({ view: 0, content: 0, passed: 0 });
  const measure = (part: Partial<typeof sizes.current>) => {
    const { view, content, passed } = Object.assign(sizes.current, part);
    setGoesOn(content - passed - view > listPadding);
  };
  return (
    <View style={styles.frame}>
      <FlatList
        role={multiple ? 'group' : 'radiogroup'}
        data={items}
        keyExtractor={(item, index) => String(rowKeyExtractor(item, index))}
        renderItem={({ item, index }) => {
          const chosen = isChosen(item, index);
          const marked = chosen && !multiple;
          const level = rest.levelOf?.(item);
          return (
            <Pressable
              role={multiple ? 'checkbox' : 'radio'}
              aria-checked={chosen}
              onPress={() => rest.onPress(item, index)}
              style={({ pressed }) => [
                styles.row,
                rest.rowStyle,
                !!level && { paddingLeft: 16 + level * AppConstants.ScaledPixel[20] },
                (marked || pressed) && styles.marked,
                marked && rest.selectedRowStyle,
              ]}
            >
              {multiple && (
                <Icon
                  name={chosen ? 'check-square' : 'square'}
                  size={AppConstants.ScaledPixel[22]}
                  color={AppConstants.buttonColor}
                />
              )}
              <Text
                numberOfLines={rest.lines}
                style={[
                  styles.text,
                  rest.rowTextStyle,
                  marked && styles.markedText,
                  marked && rest.selectedRowTextStyle,
                ]}
              >
                {rest.rowValueExtractor(item, index)}
              </Text>
              {marked && <Icon name="check" size={AppConstants.ScaledPixel[20]} color={AppConstants.buttonColor} />}
            </Pressable>
          );
        }}
        extraData={isChosen}
        initialNumToRender={12}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        ListHeaderComponent={<View style={styles.end} />}
        ListEmptyComponent={<Text style={styles.empty}>No records to display</Text>}
        ListFooterComponent={<View style={styles.end} />}
        onLayout={({ nativeEvent }) => measure({ view: nativeEvent.layout.height })}
        onContentSizeChange={(_, content) => measure({ content })}
        onScroll={({ nativeEvent }) => measure({ passed: nativeEvent.contentOffset.y })}
        scrollEventThrottle={100}
      />
      {goesOn && !!items.length && <View style={styles.more} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  list: { flexGrow: 0, borderRadius: 12 },
  /** A shadow over the last row in view: the list goes on below it. */
  more: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    borderRadius: 12,
    boxShadow: 'inset 0 -20px 16px -16px rgba(44, 44, 72, 0.3)',
  },
  end: { height: listPadding },
  row: {
    minHeight: rowHeight,
    paddingHorizontal: 16,
    paddingVertical: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  empty: { padding: 16, fontSize: AppConstants.inputSize, color: look.secondaryText, textAlign: 'center' },
  marked: { backgroundColor: look.paleViolet },
  text: { flex: 1, minWidth: 0, fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[20] },
  markedText: { fontFamily: AppConstants.mediumFont, color: AppConstants.buttonColor },
});
