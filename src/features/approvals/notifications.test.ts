import AppConstants from '@/core/AppConstants';

import { NotificationDescRoutes, serializeNotifications } from './notifications';

const row = (
  NotificationGroupName: string,
  NotificationDesc: string,
  ForMe: string,
  DisplayOrder: number | string,
) => ({
  NotificationGroupName,
  NotificationDesc,
  ForMe,
  DisplayOrder,
});

test('groups the work that waits by category, in the order that the firm gives', () => {
  const rows = [
    row('Leave', 'Leave Applications', '2', '10'),
    row('Travel', 'Travel Request', '1', 9),
    row('Leave', 'Attendance Regularization Requests', '3', 5),
    row('Survey', 'Confidential Survey Request', '1', 10),
    row('Empty', 'Interviews', '0', 1),
    row('Empty', 'Hiring Approvals', '', 1),
    row('Unknown', 'Activity Approvals', '4', 1),
    row('Unknown', 'leave applications', '4', 1),
  ];
  expect(serializeNotifications(rows)).toEqual([
    { CategoryName: 'Travel', DisplayOrder: 9, TotalCount: 1, Notifications: [rows[1]] },
    { CategoryName: 'Leave', DisplayOrder: '10', TotalCount: 5, Notifications: [rows[0], rows[2]] },
    { CategoryName: 'Survey', DisplayOrder: 10, TotalCount: 1, Notifications: [rows[3]] },
  ]);
});

test('every kind of work leads somewhere', () => {
  expect(Object.keys(NotificationDescRoutes)).toEqual(expect.arrayContaining([...AppConstants.ValidNotificationDesc]));
});
