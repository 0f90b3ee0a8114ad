import type { ImageProps } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { icons, type IconName } from '@/images/icons';

import { Picture } from './Picture';

interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  /** Only for an icon that tells something by itself; a button with an icon has the name: see `IconButton`. */
  label?: string;
  style?: ImageProps['style'];
}

export function Icon({
  name,
  size = AppConstants.ScaledPixel[24],
  color = AppConstants.headerColor,
  label,
  style,
}: IconProps) {
  return <Picture source={icons[name]} size={size} color={color} label={label} style={style} />;
}
