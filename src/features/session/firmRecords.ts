import AppConstants from '@/core/AppConstants';
import { decryptObject } from '@/core/client/cipher';
import { Routes } from '@/core/routes';
import { failure } from '@/core/sending/result';
import { forgetUser } from '@/core/signOut';
import {
  resetStoreState,
  store,
  updateCustomerNumber,
  updateNavigation,
  updateOrganization,
  updateTNEConfiguration,
  updateUserConfiguration,
  type StoreState,
} from '@/core/store';
import { wait } from '@/core/wait';

import { getEmployerConfig, validateCustomer } from './services';

const { EncKeysEmployerConfig, EncKeysValidateCustomer } = AppConstants;

/** Gets the firm's records from its services and stores them. Rejects when one is refused, missing or damaged. */
export async function refreshRecords(customerNumber: string | null) {
  const found = await validateCustomer(customerNumber);
  if (!found.payload?.BaseURL) throw found; // no firm has this number
  const organization = decryptObject(found.payload, EncKeysValidateCustomer);
  store.dispatch(updateOrganization(organization)); // it holds the address of the next call
  await wait(500);
  const { payload } = await getEmployerConfig(customerNumber).catch((refusal) => {
    throw failure(0, refusal.payload); // the number was right, whatever is wrong here
  });
  const configuration = decryptObject(payload, EncKeysEmployerConfig);
  const tneConfig = JSON.parse(configuration.TNEConfiguration);
  const userConfig = JSON.parse(configuration.UserConfiguration);
  keepRecords({ organization, tneConfig, userConfig }, customerNumber);
  await wait(500);
}

type FirmRecords = Pick<StoreState, 'tneConfig' | 'userConfig'> & {
  organization: NonNullable<StoreState['organization']>;
};

export function keepRecords({ organization, tneConfig, userConfig }: FirmRecords, customerNumber: string | null) {
  store.dispatch(updateOrganization(organization));
  store.dispatch(updateTNEConfiguration(tneConfig));
  store.dispatch(updateUserConfiguration(userConfig));
  store.dispatch(updateCustomerNumber(customerNumber));
}

/** Forgets everything and asks for the firm. */
export function startOver() {
  if (store.getState().lastUser) void forgetUser();
  store.dispatch(resetStoreState());
  store.dispatch(updateNavigation(Routes.Employer));
}
