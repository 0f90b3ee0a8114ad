import AppConstants from '@/core/AppConstants';
import { readDevice } from '@/core/deviceStore';
import { trimHTML } from '@/core/messages';
import { offlineWords } from '@/core/sending/result';
import type { CustomerSettings } from '@/core/types';
import { isOnline } from '@/platform/network';
import { authorize } from '@/platform/openid';

const { Office365Config, STORAGE_KEYS, ApplicationMessages, ErrorMessage } = AppConstants;

/** Lets the user sign in at the firm's own Office 365. Rejects with an error whose message is for the user. */
export async function getOffice365Token() {
  const settings = await readDevice<CustomerSettings>(STORAGE_KEYS.CustomerSettings);
  const { AzureApplicationClientId: clientId, AzureApplicationTenantId: tenant } = settings ?? {};
  if (!clientId || !tenant) throw new Error(ApplicationMessages.noAzureConfigFound);
  try {
    const issuer = Office365Config.issuer.replace('tenant_id', tenant);
    const { idToken } = await authorize({ ...Office365Config, clientId, issuer });
    return idToken;
  } catch (error: any) {
    const { message = 'null' } = error ?? {};
    if (['null', 'access_denied'].includes(message)) throw new Error('Login cancelled', { cause: error });
    const noAnswer = (await isOnline()) ? ErrorMessage.failed : offlineWords;
    throw new Error(trimHTML(message) || noAnswer, { cause: error });
  }
}
