import { sectionIcon } from '@/component/screen/sectionIcon';
import type { IconName } from '@/images/icons';

import type { TravelSchedule } from './types';

const icons: Record<string, IconName> = { 201: 'plane', 202: 'train', 203: 'bus', 204: 'taxi' };

/** How one travels, at the left in the header of a section. */
export const modeIcon = (mode: TravelSchedule['TravelModeId']) => icons[mode] && sectionIcon(icons[mode]);
