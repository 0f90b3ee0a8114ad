import type { NewsEventItem } from '../types';

const kinds = ['html', 'image', 'video'] as const;
export type NewsKind = (typeof kinds)[number];

/** What the picture of an item opens; nothing for kinds that the app doesn't know. */
export const kindOf = ({ documentType }: NewsEventItem) =>
  kinds.find((kind) => kind === String(documentType).toLowerCase());
