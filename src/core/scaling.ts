import { Dimensions } from 'react-native';

import { isTablet } from '@/platform/device';

/** The window's size when the app was loaded. Turning the device changes no size. */
export const window = { width: Dimensions.get('window').width, height: Dimensions.get('window').height };

/** The app is held upright, even when the device lay on its side at the start. */
const [width, height] = [window.width, window.height].sort((a, b) => a - b);

/** Sizes are drawn for phones and used there as they are; on a tablet they grow with the window. */
export const scale = (size: number) => (isTablet ? (width / 480) * size : size);

export const verticalScale = (size: number) => (height / 820) * size;

export const moderateScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor;

/** The sizes 0 to 999 as this device shows them: heights ("h"), widths ("w") or text ("font"). */
export function scalledPixel(kind: 'h' | 'w' | 'font'): number[] {
  const scaled = { h: verticalScale, w: moderateScale, font: scale }[kind];
  return Array.from({ length: 1000 }, (_, size) => (isTablet ? scaled(size) : size));
}

/** A size drawn for a window 320 wide. */
export function getCalculated(size: number) {
  const base = height >= 896 ? 414 : height >= 800 ? 375 : width;
  return (base * size) / 320;
}
