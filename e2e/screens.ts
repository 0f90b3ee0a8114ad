import { people, type Person } from '../firm/people';
import type { ParamsOf, RouteName } from '../src/core/routes';

/** A feature's screens, each with the parameters that it is opened with, and who can see something there. */
interface Feature {
  person: Person;
  screens: { [Name in RouteName]?: ParamsOf<Name> | null };
}

/** Every screen there is; all of them are opened by screens.spec.ts. */
export const features: Record<string, Feature> = {
  home: { person: people.noor, screens: { HOME: null } },
  leave: {
    person: people.noor,
    screens: { LEAVES: null, APPLY_LEAVE: { showHeader: true }, LEAVE_STATUS: null },
  },
  approvals: {
    person: people.tobias,
    screens: { NOTIFICATIONS: null, PENDING_LEAVE_DETAILS: null, PENDING_AR_DETAILS: null, PENDING_WFH_DETAILS: null },
  },
};
