import { useEffect, useEffectEvent, useState, type ReactNode, type RefObject } from 'react';
import { Keyboard, useWindowDimensions, type StyleProp, type View, type ViewStyle } from 'react-native';

import { PopupFrame } from '@/component/PopupFrame';

import { placeUnder, type Place } from './dropdown';

interface AnchoredFrameProps {
  field: RefObject<View | null>;
  visible: boolean;
  onClose: () => void;
  label?: string;
  rows: number;
  rowHeight: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A popup that opens right under its field. */
export function AnchoredFrame({ field, rows, rowHeight, style, ...rest }: AnchoredFrameProps) {
  const { height } = useWindowDimensions();
  const [fieldPlace, setFieldPlace] = useState<Place>();
  const measure = useEffectEvent(() =>
    field.current?.measure((_x, _y, width, height, left, top) => setFieldPlace({ left, top, width, height })),
  );

  useEffect(() => {
    if (!rest.visible) return;
    measure();
    const keyboard = Keyboard.addListener('keyboardDidHide', () => measure()); // the form moves back then
    return () => keyboard.remove();
  }, [rest.visible]);

  const place = fieldPlace
    ? { ...placeUnder(fieldPlace, rows, rowHeight, height), maxHeight: height }
    : { opacity: 0, maxHeight: rows * rowHeight };
  return <PopupFrame {...rest} dimmed={false} closesOutside style={[{ position: 'absolute' }, place, style]} />;
}
