import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { TextInput, TextInputChangeEvent } from 'react-native';

export const keepCursor = () => {};

/**
 * For an amount whose commas the app sets while it is typed: phones then move the cursor, so that the next digit would go
 * before the last one. It is put back. Decimals that are too many have gone from the end.
 */
export function useCursor(value = '') {
  const ref = useRef<TextInput>(null);
  const [typed, setTyped] = useState({ behind: 0, all: 0 });
  const putBack = useEffectEvent(({ behind, all }: typeof typed) => {
    if (!behind) return;
    const wanted = behind - Math.max(0, all - signsIn(value));
    let place = value.length;
    while (place > 0 && (value[place - 1] === ',' || signsIn(value.slice(place)) < wanted)) place--;
    ref.current?.setSelection(place, place);
  });
  useLayoutEffect(() => putBack(typed), [typed]); // also when the amount is the same as before
  const onChange = ({ nativeEvent }: TextInputChangeEvent) => {
    const { text, selection } = nativeEvent as typeof nativeEvent & { selection?: { end: number } }; // its types lack that
    setTyped({ behind: selection ? signsIn(text.slice(selection.end)) : 0, all: signsIn(text) });
  };
  return { ref, onChange };
}

const signsIn = (text: string) => text.replace(/[^\d.]/g, '').length;
