import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { training, trainingAlone } from '../services';
import type { SavedNeed, TNIEntry, TNIWindow, TrainingTopic } from './types';

/** "E" asks for the user's own. Without an open window there is no `TNIId`. */
export const GetLatestTNIDetails = (viewType: string) =>
  call<Partial<TNIWindow> | '' | null>({
    ...trainingAlone,
    get: 'TNI/getLatestTNIDetails',
    query: ({ Employerid }) => ({ EmployerId: Employerid, ViewType: viewType }),
  });

export const GetEmployeeTNIDetails = (tniId: Id) =>
  call<TNIEntry[]>({
    ...trainingAlone,
    get: 'TNI/getEmployeeTNIDetails',
    query: ({ Employerid, EmployeeID }) => ({ EmployerId: Employerid, EmployeeIds: EmployeeID, TNIId: tniId }),
  });

export const GetSearchTopics = () =>
  call<TrainingTopic[]>({
    ...trainingAlone,
    get: 'TNI/searchTraining',
    query: ({ Employerid }) => ({ EmployerId: Employerid }),
  });

export const PostSaveTNI = (tniId: Id, needs: SavedNeed[]) =>
  call({
    ...training,
    post: 'TNI/insertEmployeeTNI',
    body: ({ EmployeeID, Employerid }) => ({
      EmployeeId: EmployeeID,
      EmployerId: Employerid,
      TNIId: tniId,
      TNIDetails: needs,
    }),
    overlay: true,
  });
