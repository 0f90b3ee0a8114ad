import type { UserInfo } from '@/core/types';

/** Whether the user sees calendars and charts of a team; one person alone is none. */
export const hasTeam = ({ Reportees }: UserInfo) => Number(Reportees) > 1;
