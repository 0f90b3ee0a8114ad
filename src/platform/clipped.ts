/** For what grows or shrinks: what is beyond its edge is not seen. */
export const clipped = { overflow: 'hidden' } as const;
