import { createContext } from 'react';

/** Whether what stands here is in view, and not in a page of `TabPages` that was turned away. */
export const PageShown = createContext(true);
