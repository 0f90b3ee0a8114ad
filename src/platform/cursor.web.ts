/**
 * A browser takes the cursor to the end of an amount whose commas the app sets anew. What stood after it does so again,
 * and a comma that was deleted in vain is passed.
 */
export function keepCursor() {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  const digitsFrom = (place: number) => field.value.slice(place).replaceAll(',', '');
  const after = digitsFrom(field.selectionEnd!);
  const isDelete = (window.event as InputEvent).inputType === 'deleteContentForward';
  queueMicrotask(() => {
    let place = 0;
    while (!after.startsWith(digitsFrom(place))) place++; // a third digit after the point is gone
    if (isDelete && field.value[place] === ',') place++;
    field.setSelectionRange(place, place);
  });
}
