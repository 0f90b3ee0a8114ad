import { Icon } from '@/component/basic/Icon';
import { Picture } from '@/component/basic/Picture';
import AppConstants from '@/core/AppConstants';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';

import { expenseTypes } from './expenseTypes';

/** Stands before the type of an item. Ask `expenseTypes` first: types of the firm's own have none. */
export function ExpenseTypeIcon({ type }: { type: number }) {
  const hasPictures = useStore(getTNEConfig).ExpenseTypeIcon.isDefaultIcon;
  const found = expenseTypes[type];
  if (!found) return null;
  const size = AppConstants.ScaledPixel[24];
  return hasPictures ? (
    <Picture source={found.picture} size={size} />
  ) : (
    <Icon name={found.icon} size={size} color={AppConstants.buttonColor} />
  );
}
