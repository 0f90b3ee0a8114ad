import { onSignOut } from '@/core/signOut';

import type { GlobalAccessEmployer } from './types';

/** Whose providers the user has looked at last, to go on with them. */
export const picked: { organizations?: GlobalAccessEmployer[] } = {};
onSignOut(() => delete picked.organizations);
