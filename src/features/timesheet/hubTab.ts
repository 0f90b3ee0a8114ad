import type { Ref } from 'react';

import type { WalkthroughHandle } from '@/component/screen/Walkthrough';

/** What the hub of the timesheets can ask of a screen in one of its tabs. */
export interface HubTabHandle extends WalkthroughHandle {
  /** Loads the tasks again. */
  getTaskList?: () => void;
}

export interface HubTabProps {
  /** Lists leave it alone; then the hub tells how to select in them. */
  ref?: Ref<HubTabHandle>;
  /** Whether there is anything to explain on the screen. */
  onShowHideInfo?: (isVisible: boolean) => void;
}
