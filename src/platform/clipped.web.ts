// "hidden" would let the browser scroll inside while it grows, and a button slip away from under the finger.
export const clipped = { overflow: 'clip' as 'hidden' };
