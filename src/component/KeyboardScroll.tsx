import type { ScrollViewProps } from 'react-native';

import { KeyboardScrollView } from '@/platform/keyboard';

/** Space for the next field between the one in use and the keyboard. */
const nextField = 100;

/** Scrolls a form clear of the keyboard. */
export const KeyboardScroll = (props: ScrollViewProps) => (
  <KeyboardScrollView bottomOffset={nextField} keyboardShouldPersistTaps="handled" {...props} />
);
