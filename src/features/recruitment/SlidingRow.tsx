import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Pressable } from '@/component/basic/Pressable';

interface SlidingRowProps {
  /** What the row is about, for screen readers. */
  label: string;
  /** Without it, the row stays where it is and has no bin. */
  onDelete?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The bin belongs into the row's upper right corner. */
  children: (bin: ReactNode) => ReactNode;
}

/** A row that a finger slides aside to uncover its delete button; for a mouse or a screen reader, the grey bin does it. */
export function SlidingRow({ label, onDelete, style, children }: SlidingRowProps) {
  const track = useRef<ScrollView>(null);
  const button = useRef<View>(null);
  const [width, setWidth] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const remove = () => {
    // The next row stands here now: its own button is not under the finger, nor does another Enter press it.
    track.current?.scrollTo({ x: 0, animated: false });
    button.current?.blur();
    onDelete?.();
  };

  const bin = onDelete && (
    <IconButton
      icon="trash"
      label={isOpen ? `Keep ${label}` : `Delete ${label}`}
      size={AppConstants.ScaledPixel[22]}
      color={look.secondaryText}
      onPress={() => {
        track.current?.scrollTo({ x: isOpen ? 0 : buttonWidth });
        if (!isOpen) button.current?.focus(); // a Tab would lead into the row, and slide it back
      }}
    />
  );
  return (
    <ScrollView
      ref={track}
      horizontal
      bounces={false}
      pagingEnabled // the page stops at both ends then; phones go by the offsets
      snapToOffsets={[0, buttonWidth]}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => setOpen(nativeEvent.contentOffset.x > buttonWidth / 2)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.track}
    >
      <View style={[{ width }, style]}>{children(bin)}</View>
      {onDelete && (
        <Pressable
          ref={button}
          role="button"
          aria-label={`Delete ${label} now`}
          aria-hidden={!isOpen}
          tabIndex={isOpen ? 0 : -1}
          onPress={remove}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Icon name="trash" size={AppConstants.ScaledPixel[24]} color={AppConstants.whiteColor} />
        </Pressable>
      )}
    </ScrollView>
  );
}

const buttonWidth = AppConstants.ScaledWidth[75];

const styles = StyleSheet.create({
  track: { flexGrow: 0 },
  /** A browser has a frame around it, in which it grows to the height of the row. */
  button: {
    flexGrow: 1,
    width: buttonWidth,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: look.badge,
  },
  pressed: { backgroundColor: look.delete },
});
