import { useLayoutEffect, useRef } from 'react';
import { Platform, type TextInput, type TextInputChangeEvent } from 'react-native';

export const keepCursor = () => {};

/**
 * For an amount whose commas the app sets while it is typed. iPhones keep the cursor behind its digit; Android moves it by
 * the share by which the text has grown, so that the next digit would go before the last one. It is put back.
 */
export function useCursor(value = '') {
  const ref = useRef<TextInput>(null);
  const signsBehind = useRef(0);
  useLayoutEffect(() => {
    if (!signsBehind.current) return;
    let place = value.length;
    while (place > 0 && (value[place - 1] === ',' || signsIn(value.slice(place)) < signsBehind.current)) place--;
    signsBehind.current = 0;
    ref.current?.setSelection(place, place);
  }, [value]);
  const onChange = ({ nativeEvent }: TextInputChangeEvent) => {
    const { text, selection } = nativeEvent as typeof nativeEvent & { selection?: { end: number } }; // its types lack that
    signsBehind.current = selection ? signsIn(text.slice(selection.end)) : 0;
  };
  return Platform.OS === 'android' ? { ref, onChange } : {};
}

const signsIn = (text: string) => text.replace(/[^\d.]/g, '').length;
