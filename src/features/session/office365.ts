import AppConstants from '@/core/AppConstants';
import { readDevice } from '@/core/deviceStore';
import { trimHTML } from '@/core/messages';
import type { CustomerSettings } from '@/core/types';
import { authorize } from '@/platform/openid';

const { Office365Config, STORAGE_KEYS, ApplicationMessages } = AppConstants;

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
    const message = String(error?.message || 'null');
    throw new Error(['null', 'access_denied'].includes(message) ? 'Login cancelled' : trimHTML(message), {
      cause: error,
    });
  }
}
