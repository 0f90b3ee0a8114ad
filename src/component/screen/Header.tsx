import { BackButton } from './BackButton';
import { HeaderRow, type HeaderBase } from './HeaderRow';

export interface HeaderProps extends HeaderBase {
  /** The back arrow was pressed. */
  onPress?: () => void;
  hideBack?: boolean;
  onPressRight?: () => void;
}

export function Header({ onPress, hideBack, onPressRight, ...rest }: HeaderProps) {
  return <HeaderRow {...rest} left={!hideBack && <BackButton onPress={onPress} />} onPressRightButton={onPressRight} />;
}
