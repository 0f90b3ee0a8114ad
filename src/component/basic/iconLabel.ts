import type { IconName } from '@/images/icons';

const labels: Partial<Record<IconName, string>> = {
  'info-circle': 'Information',
  times: 'Close',
  x: 'Close',
  'trash-alt': 'Delete',
  trash: 'Delete',
  gear: 'Settings',
  'arrow-clockwise': 'Refresh',
  plus: 'Add',
  'plus-circle': 'Add',
  'user-plus': 'Add person',
};

/** What a screen reader says for a button with only this icon. */
export function iconLabel(icon: IconName) {
  return labels[icon] ?? (icon[0].toUpperCase() + icon.slice(1)).replaceAll('-', ' ');
}
