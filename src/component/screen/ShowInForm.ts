import { createContext } from 'react';
import type { TextInput, View } from 'react-native';

/** A line of a part that is higher than the screen may be. */
export interface Line {
  /** From the top of the part. */
  top: number;
  height: number;
}

/** Scrolls the form so that one sees this part of it, or the line in it. */
export const ShowInForm = createContext<(part: View | TextInput, line?: Line) => void>(() => {});
