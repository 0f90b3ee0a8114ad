import { useLayoutEffect, useRef, useState, type RefObject } from 'react';
import type { TextInput, TextInputChangeEvent } from 'react-native';

/** The cursor of a field whose text the app changes while it is typed: phones move it then. */
export function useCursor() {
  const ref = useRef<TextInput>(null);
  const place = useRef<number>(undefined);
  const [wanted, put] = useState<{ place: number }>();
  useLayoutEffect(() => {
    if (wanted) ref.current?.setSelection(wanted.place, wanted.place);
  }, [wanted]); // also when it is the same place as before
  const onChange = ({ nativeEvent }: TextInputChangeEvent) => {
    const { selection } = nativeEvent as typeof nativeEvent & { selection?: { end: number } }; // its types lack that
    place.current = selection?.end;
  };
  return {
    /** Keys may come before a phone shows what the app made of the last one. */
    isLate: true,
    place: () => place.current,
    put: (place: number) => put({ place }),
    input: { ref, onChange },
  };
}

/** A touch beside the text begins to write as well. It is no click: that can be a screen reader's, on an icon in the field. */
export const useAroundText = (field: RefObject<TextInput | null>) => ({
  onStartShouldSetResponder: () => true,
  onResponderRelease: () => field.current?.focus(),
});
