import { use, useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

import { ShowInForm, type Line } from '@/component/screen/ShowInForm';
import { keyboardHeight, onKeyboardShown } from '@/platform/keyboard';

/** Keeps the line that is written above the keyboard: on phones the text is a web page, into which the form can't see. */
export function useLineInView(isFocused: boolean) {
  const page = useRef<View>(null);
  const line = useRef<Line>(undefined);
  const showInForm = use(ShowInForm);
  const show = () => {
    if (page.current && line.current && keyboardHeight()) showInForm(page.current, line.current);
  };
  const showAgain = useEffectEvent(show);
  useEffect(() => (isFocused ? onKeyboardShown(() => showAgain()) : undefined), [isFocused]);

  const follow = (newLine?: Line) => {
    line.current = newLine;
    show();
  };
  return [page, follow] as const;
}
