import { isTablet } from '@/platform/device';

/** Between the home screen's edges and what stands on it. */
export const edge = isTablet ? 24 : 16;
