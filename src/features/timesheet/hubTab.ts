import type { Ref } from 'react';

import type { WalkthroughHandle } from '@/component/screen/Walkthrough';

export interface HubTabProps {
  /** Lists leave it alone; then the hub tells how to select in them. */
  ref?: Ref<WalkthroughHandle>;
  /** Whether there is anything to explain on the screen. */
  onShowHideInfo?: (isVisible: boolean) => void;
}
