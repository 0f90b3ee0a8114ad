const typed = () => window.event as InputEvent & { target: HTMLInputElement };

/** A browser takes the cursor to the end when the app changes the text. */
export const useCursor = () => ({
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
