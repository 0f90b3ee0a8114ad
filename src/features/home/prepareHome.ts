import AppConstants from '@/core/AppConstants';
import { decryptObject } from '@/core/client/cipher';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { log } from '@/core/log';
import { isAccepted } from '@/core/sending/result';
import {
  store,
  updateEmployerCustomFields,
  updateLocationConfig,
  updateMenuOptions,
  updateTabOptions,
} from '@/core/store';
import {
  getCustomerSettings,
  getDynamicMenu,
  getDynamicTabs,
  getEmployerCustomFields,
  GetEmployeeConfig,
} from '@/features/session/services';

import { findSession } from './approvedSession';
import { me } from './attendanceStore';
import type { HomeStore } from './homeState';
import { GetTrackingConfiguration } from './services';
import { allowedTiles } from './tiles';

const { STORAGE_KEYS } = AppConstants;

type Step = (home: HomeStore) => Promise<void>;

/** It may be another one than at the sign-in, which for some was months ago. Nobody's menu is empty. */
const findMenu: Step = async (home) => {
  const { payload } = await getDynamicMenu(store.getState().userInfo!);
  if (!payload.length) throw new Error('No menu'); // and it may be late: another user may be there by now
  store.dispatch(updateMenuOptions(payload));
  home.set({ tiles: allowedTiles(store.getState(), home.get().shouldTrackLocation) });
};

const keepCustomerSettings: Step = async (home) => {
  const { payload } = await getCustomerSettings(store.getState().customerNumber);
  if (!Object.keys(payload ?? {}).length) return;
  const settings = decryptObject(payload, AppConstants.EncKeysCustomerConfig);
  await writeDevice(STORAGE_KEYS.CustomerSettings, settings);
  home.set({ googleAPIKey: settings.GoogleAPIKey });
};

const readEmployeeConfig: Step = async (home) => {
  const user = me();
  const [config] = (await GetEmployeeConfig()).payload ?? [];
  const isAutoCheckInOutEnabled = Boolean(config?.IsAutoCheckInOutEnabled);
  home.set({ isGoogleKeyEnabled: Boolean(config?.IsGoogleKeyEnabled), isAutoCheckInOutEnabled });
  await writeDevice(STORAGE_KEYS.EmployeeConfig, { user, isAutoCheckInOutEnabled });
};

/** Does with what the firm told last time: the device may have started the app without this screen. */
export async function recallEmployeeConfig(home: HomeStore) {
  const { user, isAutoCheckInOutEnabled } = (await readDevice(STORAGE_KEYS.EmployeeConfig)) ?? {};
  if (user === me()) home.set({ isAutoCheckInOutEnabled });
}

const readTracking: Step = async (home) => {
  const [config] = (await GetTrackingConfiguration()).payload ?? [];
  if (!config?.IsActive) return;
  store.dispatch(updateLocationConfig(config));
  home.set({ shouldTrackLocation: true, tiles: allowedTiles(store.getState(), true) });
};

const keepTabNames: Step = async () => {
  const result = await getDynamicTabs(store.getState().userInfo!);
  if (!isAccepted(result)) return;
  store.dispatch(updateTabOptions(result.payload.map(({ TabName }) => TabName).filter(Boolean)));
};

const keepLabels: Step = async () => {
  const [labels] = (await getEmployerCustomFields(store.getState().userInfo!)).payload;
  const isNamed = labels && 'BusinessUnit' in labels;
  store.dispatch(updateEmployerCustomFields(isNamed ? labels : { BusinessUnit: 'Business Unit' }));
};

/** What the search for an address waits for. */
const settings = [keepCustomerSettings, readEmployeeConfig];
const others = [readTracking, keepTabNames, keepLabels, findSession, findMenu];

/**
 * Finds out what this screen and the rest of the app need to know of the firm; each step does without the others.
 * `takeMissed` tries again what has failed.
 */
export function prepareHome(home: HomeStore, isOver: () => boolean) {
  /** As without a network. */
  const missed: Step[] = [];
  const take = async (steps: Step[]) => {
    for (const step of steps) {
      if (isOver()) return;
      await step(home).catch((error) => {
        log('The home screen goes without something', error);
        missed.push(step);
      });
    }
  };
  const settingsKnown = take(settings);
  const prepared = settingsKnown.then(() => take(others));
  return { settingsKnown, prepared, takeMissed: () => take(missed.splice(0)) };
}
