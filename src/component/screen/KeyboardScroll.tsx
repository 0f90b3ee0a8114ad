import { useImperativeHandle, useRef, type ComponentProps, type ComponentRef } from 'react';
import { StyleSheet, useWindowDimensions, View, type TextInput } from 'react-native';

import { KeyboardScrollView } from '@/platform/keyboard';

import { ShowInForm } from './ShowInForm';

export type KeyboardScrollHandle = ComponentRef<typeof KeyboardScrollView>;

/** Space for the next field between the one in use and the keyboard, or the edges of the screen. */
const nextField = 100;

/** Scrolls a form clear of the keyboard, and to the field that is marked. */
export function KeyboardScroll({ ref, children, ...rest }: ComponentProps<typeof KeyboardScrollView>) {
  const scroll = useRef<KeyboardScrollHandle>(null);
  const start = useRef<View>(null);
  const { height } = useWindowDimensions();
  useImperativeHandle(ref, () => scroll.current!);

  const show = (part: View | TextInput) =>
    part.measure((_x, _y, _width, partHeight, _left, top) => {
      if (top > nextField && top + partHeight < height - nextField) return;
      start.current?.measure((...place) => scroll.current?.scrollTo({ y: top - place[5] - nextField }));
    });

  return (
    <KeyboardScrollView ref={scroll} bottomOffset={nextField} keyboardShouldPersistTaps="handled" {...rest}>
      <View ref={start} collapsable={false} style={styles.start} />
      <ShowInForm value={show}>{children}</ShowInForm>
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0 } });
