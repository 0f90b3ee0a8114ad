/**
 * A browser takes the cursor to the end of an amount whose commas the app sets anew. It goes back behind the same digits,
 * and passes a comma that was deleted in vain.
 */
export function keepCursor() {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  const signsBefore = (place = field.value.length) => field.value.slice(0, place).replace(/[^\d.]/g, '').length;
  const [before, all] = [signsBefore(field.selectionEnd!), signsBefore()];
  const isDelete = (window.event as InputEvent).inputType === 'deleteContentForward';
  queueMicrotask(() => {
    const wanted = before + Math.max(0, signsBefore() - all); // a comma may have become the point
    let place = 0;
    while (place < field.value.length && signsBefore(place) < wanted) place++;
    if (isDelete && field.value[place] === ',') place++;
    field.setSelectionRange(place, place);
  });
}

export const useCursor = (_value?: string) => ({});
