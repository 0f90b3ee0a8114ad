import { processColor } from 'react-native';

import AppConstants from '@/core/AppConstants';

/** What a part of a chart needs to be seen in its colour: the colour of its number, and an edge if it is pale. */
export function partLook(color: string) {
  const value = Number(processColor(color));
  const channels = [16, 8, 0].map((shift) => ((value >> shift) & 255) / 255);
  const [red, green, blue] = channels.map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  const contrastWithWhite = 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05);
  return {
    text: contrastWithWhite >= 3.9 ? AppConstants.whiteColor : '#1d1d29',
    edge: Math.min(...channels) > 0.9 ? '#dcdce3' : undefined,
  };
}
