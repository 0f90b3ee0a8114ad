import { store, type StoreState } from './store';
import type { ClaimEntry } from './types';

// Each reads the store as it is now, or the state given: `useStore(getBuLabel)`, `useStore((s) => allows('Leaves', s))`.

/** Whether the firm's configuration shows this part of the home screen. */
export const allows = (option: string, state: StoreState = store.getState()) =>
  !!state.userConfig?.HomeScreen?.AllowedOptions?.includes(option);

/** Whether the user's role has this menu; the name as the server writes it ("Leave &amp; Attendance"). */
export const hasMenu = (name: string, state: StoreState = store.getState()) =>
  !!state.menuOptions?.some((menu) => menu.MenuName === name);

export const isAllowedClaim = (claims: ClaimEntry[] | null | undefined, claim: string) =>
  !!claims?.some((entry) => entry.CID === claim);

/** What the firm calls a business unit. */
export const getBuLabel = (state: StoreState = store.getState()) => state.customLabel?.BusinessUnit || 'Business Unit';
