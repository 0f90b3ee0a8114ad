import type { Id } from '@/core/types';

// The records as the server sends them, spellings included. Dates are date-time texts.

export interface CelebrationEntry {
  /** "birthday" in any letter case; anything else is a work anniversary. */
  Type: string;
  EmployeeId: Id;
  /** The name, directly followed by the designation in parentheses. */
  Name: string;
}
