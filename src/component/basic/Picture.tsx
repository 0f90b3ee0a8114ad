import { Image, type ImageProps, type ImageSourcePropType } from 'react-native';

import { Tinted } from '@/platform/tinted';

interface PictureProps extends Omit<ImageProps, 'source' | 'width' | 'height'> {
  source: ImageSourcePropType;
  /** Width and height in points, never stretched. */
  size?: number;
  width?: number;
  height?: number;
  /** Draws the picture's shape in this one colour. */
  color?: string;
  /** What a screen reader says; without it the picture is only decoration. */
  label?: string;
}

/** One of the app's own pictures. They are drawn at three times their size, so the size has to be given. */
export function Picture({ size, width = size, height = size, color, label, style, ...rest }: PictureProps) {
  const shown = {
    ...rest,
    ...(label ? { role: 'img' as const, accessible: true, 'aria-label': label } : { 'aria-hidden': true }),
    style: [{ width, height }, style],
  };
  return color === undefined ? <Image resizeMode="contain" {...shown} /> : <Tinted {...shown} color={color} />;
}
