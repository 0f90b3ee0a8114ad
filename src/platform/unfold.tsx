import { Fragment } from 'react';

/** Phones move the rows of a list by themselves when one opens. */
export const Unfold = Fragment;
