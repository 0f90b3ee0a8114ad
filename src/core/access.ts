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

/** A table of rules as plain yes or no: the firm answers 0 and null too, which no view can have as a child. */
export const yesOrNo = <Name extends string>(rules: Record<Name, unknown>) =>
  Object.fromEntries(Object.entries(rules).map(([name, holds]) => [name, !!holds])) as Record<Name, boolean>;

/** Which rights of a table, each with its claim, the user has for journeys and expenses, unless others are given. */
export const rightsIn = <Name extends string>(
  table: Record<Name, string>,
  granted: ClaimEntry[] = store.getState().tneClaims,
) =>
  Object.fromEntries(
    Object.entries<string>(table).map(([right, claim]) => [right, isAllowedClaim(granted, claim)]),
  ) as Record<Name, boolean>;

/** What the firm calls a business unit. */
export const getBuLabel = (state: StoreState = store.getState()) => state.customLabel?.BusinessUnit || 'Business Unit';
