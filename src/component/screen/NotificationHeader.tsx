import AppConstants from '@/core/AppConstants';
import type { IconName } from '@/images/icons';

import { BackButton } from './BackButton';
import { Badge } from '../basic/Badge';
import type { HeaderProps } from './Header';
import { HeaderRow } from './HeaderRow';
import { IconButton } from '../basic/IconButton';
import { iconLabel } from '../basic/iconLabel';

interface NotificationHeaderProps extends HeaderProps {
  /** The number on the bell; the bell shows without a number for 0, and not at all for null. */
  notificationBadge?: number | null;
  /** The bell was pressed. */
  onPressRight?: () => void;
  /** The button at the right, beside the bell, was pressed. */
  onPressRightIcon?: () => void;
  /** With `hideBack`, a button in the back arrow's place. */
  leftIcon?: IconName | null;
  leftIconSize?: number;
  leftIconColor?: string;
  onPressLeftIcon?: () => void;
}

export function NotificationHeader(props: NotificationHeaderProps) {
  const { notificationBadge = null, leftIcon, hideBack } = props;
  return (
    <HeaderRow
      {...props}
      left={
        hideBack ? (
          leftIcon && (
            <IconButton
              label={iconLabel(leftIcon)}
              icon={leftIcon}
              size={props.leftIconSize}
              color={props.leftIconColor ?? AppConstants.buttonColor}
              onPress={props.onPressLeftIcon}
            />
          )
        ) : (
          <BackButton onPress={props.onPress} />
        )
      }
      bell={
        notificationBadge !== null && (
          <IconButton
            label={notificationBadge > 0 ? `Notifications, ${notificationBadge}` : 'Notifications'}
            icon="bell"
            onPress={props.onPressRight}
          >
            <Badge count={notificationBadge} />
          </IconButton>
        )
      }
      onPressRightButton={props.onPressRightIcon}
    />
  );
}
