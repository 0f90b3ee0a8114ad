import { at, call } from '@/core/sending/call';

import type { CelebrationEntry } from './types';

const node = { base: 'NodeURL', as: 'node', overlay: true } as const;

export const GetBirthdayAnniversaryDetails = () =>
  call<CelebrationEntry[]>({
    ...node,
    get: ({ Employerid }) => at`dashBoard/GetBirthdayAnniversaryDetails?employerId=${Employerid}`,
    overlay: false, // asked for when the app opens: nobody must wait for it to check in
  });

export const PostSendWish = (eventType: string, toEmployeeId: number | string, wishMessage: string) =>
  call({
    ...node,
    as: 'main',
    post: 'dashBoard/SendWishes',
    body: ({ EmployeeID, Employerid }) => ({
      EventType: eventType,
      employerId: Employerid,
      toEmployeeId,
      fromEmployeeId: EmployeeID,
      wishMessage,
    }),
  });
