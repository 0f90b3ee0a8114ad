import { store, type StoreState } from './store';
import type { ClaimEntry, UserInfo } from './types';

// Each reads the store as it is now, or the state given: `useStore(getBuLabel)`, `useStore((s) => allows('Leaves', s))`.

/** Whether the firm's configuration shows this part of the home screen. */
export const allows = (option: string, state: Pick<StoreState, 'userConfig'> = store.getState()) =>
  !!state.userConfig?.HomeScreen?.AllowedOptions?.includes(option);

/** Whether the user's role has this menu; the name as the server writes it ("Leave &amp; Attendance"). */
export const hasMenu = (name: string, state: Pick<StoreState, 'menuOptions'> = store.getState()) =>
  !!state.menuOptions?.some((menu) => menu.MenuName === name);

/** Whether the user sees what belongs to a team; one person alone is none. */
export const hasTeam = ({ Reportees }: UserInfo) => Number(Reportees) > 1;

export const isAllowedClaim = (claims: ClaimEntry[] | null | undefined, claim: string) =>
  !!claims?.some((entry) => entry.CID === claim);

/** What the firm calls a business unit. */
export const getBuLabel = (state: StoreState = store.getState()) => state.customLabel?.BusinessUnit || 'Business Unit';
