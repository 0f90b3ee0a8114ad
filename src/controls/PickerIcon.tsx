import { Icon } from '@/component/basic/Icon';
import AppConstants from '@/core/AppConstants';
import type { IconName } from '@/images/icons';

/** The calendar or the clock at the left of a field. */
export const PickerIcon = ({ name, size = 22, disabled }: { name: IconName; size?: number; disabled?: boolean }) => (
  <Icon
    name={name}
    size={AppConstants.ScaledPixel[size]}
    color={disabled ? AppConstants.lightGrayColor : AppConstants.buttonColor}
  />
);
