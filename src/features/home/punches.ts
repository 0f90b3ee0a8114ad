import type { ServiceResult } from '@/core/types';

import type { PunchMode, PunchType } from './types';

/**
 * Punches. Resolves with the firm's answer, or with nothing but the status 200 when the punch waits on the device; a
 * conflict (status 409) resolves too, and its message is the caller's to show. Rejects when the punch was refused or
 * could not be kept, after telling the user.
 */
export async function getPunchInOut(
  attendanceType: PunchType,
  deviceId: string,
  deviceName: string,
  latitude: number | string,
  longitude: number | string,
  description: string,
  comments: string,
  attendanceMode: PunchMode,
): Promise<Partial<ServiceResult>> {
  throw new Error('Not built yet');
}
