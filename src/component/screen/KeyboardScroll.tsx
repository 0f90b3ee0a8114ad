import { useImperativeHandle, useRef, type ComponentProps, type ComponentRef } from 'react';
import { StyleSheet, useWindowDimensions, View, type TextInput } from 'react-native';

import { keyboardHeight, KeyboardScrollView } from '@/platform/keyboard';

import { ShowInForm, type Line } from './ShowInForm';

export type KeyboardScrollHandle = ComponentRef<typeof KeyboardScrollView>;

/** Space for the next field between the one in use and the keyboard, or the edges of the screen. */
const nextField = 100;

/** Scrolls a form clear of the keyboard, and to the field that is marked or the line that is written. */
export function KeyboardScroll({ ref, children, ...rest }: ComponentProps<typeof KeyboardScrollView>) {
  const scroll = useRef<KeyboardScrollHandle>(null);
  const start = useRef<View>(null);
  const { height } = useWindowDimensions();
  useImperativeHandle(ref, () => scroll.current!);

  const show = (part: View | TextInput, line?: Line) =>
    part.measure((_x, _y, _width, partHeight, _left, partTop) => {
      const top = partTop + (line?.top ?? 0);
      const end = height - keyboardHeight();
      if (top > nextField && top + (line?.height ?? partHeight) < end - nextField) return;
      const above = line ? end / 3 : nextField; // room for further lines, so that it doesn't scroll with each of them
      start.current?.measure((...place) => scroll.current?.scrollTo({ y: top - place[5] - above }));
    });

  return (
    <KeyboardScrollView ref={scroll} bottomOffset={nextField} keyboardShouldPersistTaps="handled" {...rest}>
      <View ref={start} collapsable={false} style={styles.start} />
      <ShowInForm value={show}>{children}</ShowInForm>
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0 } });
