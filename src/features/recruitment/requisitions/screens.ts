import { Routes, type ScreenTable } from '@/core/routes';
import type { SendOnce } from '@/core/sending/sendOnce';
import type { Id } from '@/core/types';

import type { RRSRequest } from '../RecruitmentTemplates';

export const requisitionScreens = {
  [Routes.RRSApproval]: () =>
    (require('./RRSApprovalScreen') as typeof import('./RRSApprovalScreen')).RRSApprovalScreen,
  [Routes.RRSDashboard]: () =>
    (require('./RRSDashboardScreen') as typeof import('./RRSDashboardScreen')).RRSDashboardScreen,
  [Routes.CreateRRS]: () => (require('./CreateRRSScreen') as typeof import('./CreateRRSScreen')).CreateRRSScreen,
  [Routes.AssessmentAreas]: () =>
    (require('./form/AssessmentAreasScreen') as typeof import('./form/AssessmentAreasScreen')).AssessmentAreasScreen,
  [Routes.RRSNotes]: () => (require('./RRSNotesScreen') as typeof import('./RRSNotesScreen')).RRSNotesScreen,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    RRS_DASHBOARD:
      | {
          /** Opens the form for a new requisition at once. */
          mode?: 'CreateRRS';
          /** Only requisitions in which this is found are shown. */
          filter?: string;
          /** Told whether anything has changed, when the user goes back. */
          updateCount?: (hasChanged: boolean) => void;
        }
      | undefined;
    CREATE_RRS:
      | {
          /** "vw" to read, "eu" to edit, "seu" to change what approvers have seen, "c" to copy; without one it is new. */
          mode?: string;
          rrsId?: Id;
          /** The organisation to work for, if not the user's own. */
          employerId?: Id;
          /** Told whether anything was stored. */
          onBack?: (hasChanged: boolean) => void;
        }
      | undefined;
    RRS_NOTES: {
      objRequest: Pick<RRSRequest, 'rRSId'>;
      /** What is written and not sent, which goes out with the requisition. */
      unsent?: { read: () => string; write: (text: string) => void; sendOnce: SendOnce };
    };
  }
}
