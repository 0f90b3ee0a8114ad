import { useEffect, useEffectEvent, useState, type ReactNode, type RefObject } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, type StyleProp, type View, type ViewStyle } from 'react-native';

import { PopupFrame } from '@/component/overlay/PopupFrame';

import { listHeight, placeUnder, type Place } from './dropdown';

const rowsInView = 6;

interface AnchoredFrameProps {
  field: RefObject<View | null>;
  visible: boolean;
  onClose: () => void;
  label?: string;
  rows: number;
  rowStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A popup that opens right under its field. */
export function AnchoredFrame({ field, rows, rowStyle, style, ...rest }: AnchoredFrameProps) {
  const window = useWindowDimensions();
  const [fieldPlace, setFieldPlace] = useState<Place>();
  const measure = useEffectEvent(() =>
    field.current?.measure((_x, _y, width, height, left, top) => setFieldPlace({ left, top, width, height })),
  );

  useEffect(() => {
    if (!rest.visible) return;
    measure();
    const keyboard = Keyboard.addListener('keyboardDidHide', () => measure()); // the form moves back then
    return () => keyboard.remove();
  }, [rest.visible, window.width, window.height]);

  const place = fieldPlace
    ? placeUnder(fieldPlace, listHeight(Math.min(rows, rowsInView), rowStyle), window)
    : { opacity: 0 };
  return <PopupFrame {...rest} dimmed={false} closesOutside style={[styles.frame, place, style]} />;
}

const styles = StyleSheet.create({ frame: { position: 'absolute', maxWidth: '100%' } });
