import type { ComponentProps, ComponentRef } from 'react';

import { KeyboardScrollView } from '@/platform/keyboard';

export type KeyboardScrollHandle = ComponentRef<typeof KeyboardScrollView>;

/** Space for the next field between the one in use and the keyboard. */
const nextField = 100;

/** Scrolls a form clear of the keyboard. */
export const KeyboardScroll = (props: ComponentProps<typeof KeyboardScrollView>) => (
  <KeyboardScrollView bottomOffset={nextField} keyboardShouldPersistTaps="handled" {...props} />
);
