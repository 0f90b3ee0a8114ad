import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

const typed = () => window.event as InputEvent & { target: HTMLInputElement };

/** A browser takes the cursor to the end when the app changes the text. */
export const useCursor = () => ({
  isLate: false,
  place: () => typed().target.selectionEnd!,
  put(place: number) {
    const { target, inputType } = typed();
    queueMicrotask(() => {
      const isVain = inputType === 'deleteContentForward' && target.value[place] === ','; // it is back
      target.setSelectionRange(place + Number(isVain), place + Number(isVain));
    });
  },
  input: {},
});

/** A press beside the text begins to write at its end, unless one writes there already. */
export const useAroundText = (field: RefObject<TextInput | null>) => ({
  onClick() {
    const input = field.current as unknown as HTMLInputElement;
    if (document.activeElement === input) return;
    input.focus();
    const { length } = input.value;
    if (input.type !== 'email') input.setSelectionRange(length, length); // it can't be set in a mail address
  },
});
