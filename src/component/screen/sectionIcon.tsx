import AppConstants from '@/core/AppConstants';
import type { IconName } from '@/images/icons';

import { Icon } from '../basic/Icon';

/** Stands at the left in the header of a section: `left: sectionIcon('user')`. */
export const sectionIcon = (name: IconName) => <Icon name={name} color={AppConstants.buttonColor} />;
