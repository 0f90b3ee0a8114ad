import { store, updateUserInfo } from './store';
import type { ClaimEntry, LookupItem, UserInfo } from './types';

/** What a request shows of the signed-in user. Each service asks for one of these. */
export type Credential = 'none' | 'main' | 'node' | 'node cookie' | 'secure' | 'secure+node';

/** The headers that carry a credential. */
export function credentialOf(user: UserInfo, kind: Credential): Record<string, string> {
  const { Authorization, NodeAuthorization, SecureAuthorization } = user;
  switch (kind) {
    case 'none':
      return {};
    case 'main':
      return { Authorization };
    case 'node':
      return { Authorization: NodeAuthorization };
    case 'node cookie':
      return { cookie: `Authorization=${NodeAuthorization}` };
    case 'secure':
      return { cookie: SecureAuthorization };
    case 'secure+node':
      return { cookie: `${SecureAuthorization}; Authorization=${NodeAuthorization}` };
  }
}

/** Calls back at once, and returns the user too; null when nobody is signed in. */
export function getUserInfo(callback?: (user: UserInfo | null) => void) {
  const { userInfo } = store.getState();
  callback?.(userInfo);
  return userInfo;
}

/** Forgets the user at once and calls back half a second later. */
export function clearUserInfo(callback?: () => void) {
  store.dispatch(updateUserInfo(null));
  if (callback) setTimeout(callback, 500);
}

export function getTNEClaims(callback: (given: { userInfo: UserInfo | null; tneClaims: ClaimEntry[] }) => void) {
  const { userInfo, tneClaims } = store.getState();
  callback({ userInfo, tneClaims });
}

export function getTrainingLookup(callback: (lookup: LookupItem[]) => void) {
  callback(store.getState().trainingLookup);
}
