import { useSelector } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore, type Middleware, type UnknownAction } from 'redux';

import { now } from './dates';
import { logAction } from './log';
import type {
  ClaimEntry,
  Coordinates,
  LookupItem,
  MenuOption,
  Organization,
  TNEConfig,
  TrainingFilterCriteria,
  UserConfig,
  UserInfo,
} from './types';

export interface StoreState {
  /** Which of the top-level screens is shown; any other text shows the loading screen. */
  navigation: string;
  chatCount: number;
  userInfo: UserInfo | null;
  /** Whose the personal fields below are, also while nobody is signed in. */
  lastUser: string;
  organization: Organization | null;
  socketObject: any;
  customerNumber: string | null;
  menuOptions: MenuOption[];
  userConfig: UserConfig;
  tneConfig: TNEConfig;
  tneClaims: ClaimEntry[];
  trainingClaims: ClaimEntry[];
  trainingLookup: LookupItem[];
  customLabel: { BusinessUnit?: string };
  showVoiceInfo: boolean;
  isTrackingOn: boolean;
  locationSchedule: { employeeId: number | string; startTime: string; endTime: string } | null;
  locationConfig: Record<string, any> | null;
  currentLocation: Coordinates | null;
  currentTripId: string;
  tabOptions: string[];
  notificationCount: number;
  lastStatus: string;
  /** The day of that, as "2026-03-11". */
  lastStatusOn: string;
  myTrainingFilters: TrainingFilterCriteria;
  suggestedTrainingFilters: TrainingFilterCriteria;
  teamTrainingFilters: TrainingFilterCriteria;
  allTrainingFilters: TrainingFilterCriteria;
  hasReportees: number;
  showPermissionModal: boolean;
  address: string;
}

const allQuarters = { TrainingType: '', Quarter: '1,2,3,4' };

const initialState: StoreState = {
  navigation: '',
  chatCount: 0,
  userInfo: null,
  lastUser: '',
  organization: null,
  socketObject: null,
  customerNumber: null,
  menuOptions: [],
  userConfig: {},
  tneConfig: {},
  tneClaims: [],
  trainingClaims: [],
  trainingLookup: [],
  customLabel: {},
  showVoiceInfo: true,
  isTrackingOn: false,
  locationSchedule: null,
  locationConfig: null,
  currentLocation: null,
  currentTripId: '',
  tabOptions: [],
  notificationCount: 0,
  lastStatus: '',
  lastStatusOn: '',
  myTrainingFilters: allQuarters,
  suggestedTrainingFilters: allQuarters,
  teamTrainingFilters: allQuarters,
  allTrainingFilters: { ...allQuarters, BusinessUnit: '' },
  hasReportees: 0,
  showPermissionModal: true,
  address: '',
};

/** What describes the running process only, and so starts afresh. */
const unsaved = ['navigation', 'socketObject', 'notificationCount'] as const;

/** What the next person must not find. */
const personal = [
  'chatCount',
  'tneClaims',
  'trainingClaims',
  'trainingLookup',
  'customLabel',
  'isTrackingOn',
  'locationSchedule',
  'locationConfig',
  'currentLocation',
  'currentTripId',
  'tabOptions',
  'notificationCount',
  'lastStatus',
  'lastStatusOn',
  'myTrainingFilters',
  'suggestedTrainingFilters',
  'teamTrainingFilters',
  'allTrainingFilters',
  'hasReportees',
  'address',
] as const satisfies (keyof StoreState)[];

type Update = (state: StoreState, action: any) => StoreState;
const updates: Record<string, Update> = {};

/** An action that replaces one field with the value that it carries under `payload`. */
function replaces<K extends keyof StoreState>(type: string, field: K, payload: string) {
  updates[type] = (state, action) => ({ ...state, [field]: action[payload] });
  return (value: StoreState[K]) => ({ type, [payload]: value });
}

interface TrainingCriteria {
  trainingType?: string;
  quarter?: string;
  year?: string;
  businessUnit?: string;
}
type FilterField = 'myTrainingFilters' | 'suggestedTrainingFilters' | 'teamTrainingFilters' | 'allTrainingFilters';

function merges(type: string, field: FilterField) {
  updates[type] = (state, { criteria }: { criteria: TrainingCriteria }) => ({
    ...state,
    [field]: {
      ...state[field],
      TrainingType: criteria.trainingType ?? '',
      Quarter: criteria.quarter ?? '',
      Year: criteria.year,
      ...(field === 'allTrainingFilters' && { BusinessUnit: criteria.businessUnit ?? '' }),
    },
  });
  return (criteria: TrainingCriteria) => ({ type, criteria });
}

export const updateNavigation = replaces('ACTION_UPDATE_NAVIGATION', 'navigation', 'route');
export const updateChatCount = replaces('ACTION_UPDATE_CHAT_COUNT', 'chatCount', 'count');
export const updateUserInfo = replaces('ACTION_UPDATE_USER_INFO', 'userInfo', 'data');
export const updateLastUser = replaces('ACTION_UPDATE_LAST_USER', 'lastUser', 'user');
export const updateOrganization = replaces('ACTION_UPDATE_ORGANIZATION', 'organization', 'org');
export const updateSocketObject = replaces('ACTION_UPDATE_SOCKET_OBJECT', 'socketObject', 'socket');
export const updateCustomerNumber = replaces('ACTION_UPDATE_CUSTOMER_NUMBER', 'customerNumber', 'customer');
export const updateMenuOptions = replaces('ACTION_UPDATE_MENU_OPTIONS', 'menuOptions', 'options');
export const updateUserConfiguration = replaces('ACTION_UPDATE_USER_CONFIG', 'userConfig', 'config');
export const updateTNEConfiguration = replaces('ACTION_UPDATE_TNE_CONFIG', 'tneConfig', 'config');
export const updateEmployerCustomFields = replaces('ACTION_UPDATE_EMPLOYER_CUSTOM_FIELDS', 'customLabel', 'labels');
export const updateShowVoiceInfo = replaces('ACTION_UPDATE_SHOW_VOICE_INFO', 'showVoiceInfo', 'payload');
export const updateIsTrackingOn = replaces('ACTION_UPDATE_IS_TRACKING_ON', 'isTrackingOn', 'payload');
export const updateLocationSchedule = replaces('ACTION_UPDATE_LOCATION_SCHEDULE', 'locationSchedule', 'payload');
export const updateLocationConfig = replaces('ACTION_UPDATE_LOCATION_CONFIG', 'locationConfig', 'payload');
export const updateCurrentLocation = replaces('ACTION_UPDATE_CURRENT_LOCATION', 'currentLocation', 'payload');
export const updateCurrentTripId = replaces('ACTION_UPDATE_CURRENT_TRIP_ID', 'currentTripId', 'id');
export const updateTNEClaims = replaces('ACTION_TRAVEL_AND_EXPENSE_CLAIMS', 'tneClaims', 'claims');
export const updateTrainingClaims = replaces('ACTION_TRAINING_CLAIMS', 'trainingClaims', 'claims');
export const updateTrainingLookup = replaces('ACTION_TRAINING_LOOKUPS', 'trainingLookup', 'lookup');
export const updateTabOptions = replaces('ACTION_UPDATE_TAB_OPTIONS', 'tabOptions', 'options');
export const updateNotificationCount = replaces(
  'ACTION_UPDATE_NOTIFICATION_COUNT',
  'notificationCount',
  'notificationCount',
);
updates.ACTION_UPDATE_LAST_STATUS = (state, { lastStatus, on }) => ({ ...state, lastStatus, lastStatusOn: on });
export const updateLastStatus = (lastStatus: string) => ({
  type: 'ACTION_UPDATE_LAST_STATUS',
  lastStatus,
  on: now().format('YYYY-MM-DD'),
});
export const updateMyTrainingFilters = merges('ACTION_SET_MY_TRAINING_FILTERS', 'myTrainingFilters');
export const updateSuggestedTrainingFilters = merges(
  'ACTION_SET_SUGGESTED_TRAINING_FILTERS',
  'suggestedTrainingFilters',
);
export const updateTeamTrainingFilters = merges('ACTION_SET_TEAM_TRAINING_FILTERS', 'teamTrainingFilters');
export const updateAllTrainingFilters = merges('ACTION_SET_ALL_TRAINING_FILTERS', 'allTrainingFilters');
export const updateHasReportees = replaces('ACTION_UPDATE_HAS_REPORTEES', 'hasReportees', 'hasReportees');
export const updateShowPermissionModal = replaces(
  'ACTION_UPDATE_SHOW_PERMISSION_MODAL',
  'showPermissionModal',
  'showPermissionModal',
);
export const updateFenceAddress = replaces('ACTION_UPDATE_FENCE_ADDRESS', 'address', 'address');

updates.ACTION_RESET_STORE_STATE = () => ({ ...initialState });
export const resetStoreState = () => ({ type: 'ACTION_RESET_STORE_STATE' });

updates.ACTION_FORGET_USER_STATE = (state) => ({
  ...state,
  ...Object.fromEntries(personal.map((field) => [field, initialState[field]])),
});
export const forgetUserState = () => ({ type: 'ACTION_FORGET_USER_STATE' });

updates.ACTION_RESTORE_STORE_STATE = (state, { saved }) => ({ ...state, ...saved });
/** Takes over what an earlier run of the app has saved. */
export const restoreStoreState = (saved: Partial<StoreState>) => ({ type: 'ACTION_RESTORE_STORE_STATE', saved });

function reduce(state: StoreState = initialState, action: UnknownAction): StoreState {
  return Object.hasOwn(updates, action.type) ? updates[action.type](state, action) : state;
}

const logging: Middleware<object, StoreState> = (api) => (next) => (action) => {
  const before = api.getState();
  const result = next(action);
  logAction(action as UnknownAction, before, api.getState());
  return result;
};

export const store = createStore(reduce, applyMiddleware(logging));

/** The state without what belongs to the running process. */
export function savedPart(state: StoreState): Partial<StoreState> {
  const saved: Partial<StoreState> = { ...state };
  for (const field of unsaved) delete saved[field];
  return saved;
}

/** Reads from the store in a component, which is drawn again when the chosen value changes. */
export const useStore: <T>(choose: (state: StoreState) => T) => T = useSelector;
