import AppConstants from '@/core/AppConstants';
import { decryptObject } from '@/core/cipher';
import {
  store,
  updateCustomerNumber,
  updateOrganization,
  updateTNEConfiguration,
  updateUserConfiguration,
  type StoreState,
} from '@/core/store';
import type { ServiceResult } from '@/core/types';

import { getEmployerConfig, validateCustomer } from './services';

const { EncKeysEmployerConfig, EncKeysValidateCustomer } = AppConstants;

export const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Gets the firm's records from its services and stores them. Rejects when one is refused, missing or damaged. */
export async function refreshRecords(customerNumber: string | null) {
  const organization = decryptObject(given(await validateCustomer(customerNumber)), EncKeysValidateCustomer);
  store.dispatch(updateOrganization(organization)); // it holds the address of the next call
  await wait(500);
  const configuration = decryptObject(given(await getEmployerConfig(customerNumber)), EncKeysEmployerConfig);
  const tneConfig = JSON.parse(configuration.TNEConfiguration);
  const userConfig = JSON.parse(configuration.UserConfiguration);
  keepRecords({ organization, tneConfig, userConfig }, customerNumber);
  await wait(500);
}

function given<T>(result: ServiceResult<T>) {
  if (!result.payload) throw result;
  return result.payload;
}

export type FirmRecords = Pick<StoreState, 'tneConfig' | 'userConfig'> & {
  organization: NonNullable<StoreState['organization']>;
};

export function keepRecords({ organization, tneConfig, userConfig }: FirmRecords, customerNumber: string | null) {
  store.dispatch(updateOrganization(organization));
  store.dispatch(updateTNEConfiguration(tneConfig));
  store.dispatch(updateUserConfiguration(userConfig));
  store.dispatch(updateCustomerNumber(customerNumber));
}
