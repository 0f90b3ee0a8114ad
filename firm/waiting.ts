import type { KindOfWork } from '@/core/AppConstants';

import { node } from './kit';
import type { Person } from './people';
import type { Firm } from './state';

const groups = [
  'Leave & Attendance',
  'Travel & Expense',
  'Timesheets',
  'Recruitment',
  'Help Desk',
  'Separation',
  'Survey',
] as const;

/** The headings on the bell. */
export type Group = (typeof groups)[number];

interface Category {
  group: Group;
  description: KindOfWork;
  count: (firm: Firm, person: Person) => number;
}

const categories: Category[] = [];

/**
 * Adds a kind of work that waits for people, with how much of it waits for one of them:
 * `waiting('Leave & Attendance', 'Leave Applications', (firm, person) => pendingFor(firm, person).length)`.
 * The bells and the notification list show it.
 */
export const waiting = (group: Group, description: KindOfWork, count: Category['count']) =>
  void categories.push({ group, description, count });

node.get('dashBoard/getDashboardNotificationCount', ({ firm, me }) =>
  categories.map(({ group, description, count }) => ({
    NotificationGroupName: group,
    NotificationDesc: description,
    ForMe: String(count(firm, me)),
    DisplayOrder: groups.indexOf(group) + 1,
  })),
);
