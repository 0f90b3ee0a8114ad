import { createContext } from 'react';
import type { TextInput, View } from 'react-native';

/** Scrolls the form so that one sees this part of it. */
export const ShowInForm = createContext<(part: View | TextInput) => void>(() => {});
