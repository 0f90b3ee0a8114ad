import { Children, type ReactNode } from 'react';

/**
 * A browser's translation puts elements of its own in the place of texts. React goes on writing into those that are gone,
 * except where a text is all that an element holds.
 */
export const replaceable = (children: ReactNode) =>
  Array.isArray(children)
    ? Children.map(children, (child) =>
        typeof child === 'string' || typeof child === 'number' ? <span>{child}</span> : child,
      )
    : children;
