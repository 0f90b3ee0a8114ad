import { call } from '@/core/sending/call';

import type { RecruitmentCountItem } from './types';

const counts =
  (get: string) =>
  (overlay = true) =>
    call<RecruitmentCountItem[]>({
      base: 'NodeURL',
      as: 'node',
      get,
      query: ({ EmployeeID, Employerid }) => ({ employeeid: EmployeeID, employerid: Employerid }),
      overlay,
    });

export const getRRSCounts = counts('recruitment/getRRSCounts');
export const getInterviewCounts = counts('recruitment/getInterviewCounts');
export const getShortListCounts = counts('/recruitment/getShortListCounts');
