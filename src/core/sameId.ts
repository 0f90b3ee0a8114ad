import type { Id } from './types';

type Given = Id | null | undefined;

/** Ids come as numbers from some services and as texts from others. A missing id is nobody's. */
export const sameId = (a: Given, b: Given) => a != null && b != null && String(a) === String(b);
