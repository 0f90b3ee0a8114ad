import { AccessibilityInfo, type TextInput, type View } from 'react-native';

/**
 * Said by a screen reader. On an iPhone, the cursor that goes into a field or the next screen would cut off what has no
 * high priority.
 */
export const say = (text: string, priority: 'default' | 'high') =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority });

/** Moves the screen reader there. */
export const readFrom = (place: View | TextInput) => AccessibilityInfo.sendAccessibilityEvent(place, 'focus');
