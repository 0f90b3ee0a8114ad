import { AccessibilityInfo, type TextInput, type View } from 'react-native';

/**
 * Said by a screen reader, whatever it comes to next: on an iPhone, the cursor that goes into a field or the next screen
 * would else cut it off.
 */
export const say = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority: 'high' });

/** Moves the screen reader there. */
export const readFrom = (place: View | TextInput) => AccessibilityInfo.sendAccessibilityEvent(place, 'focus');
