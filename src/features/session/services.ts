import AppConstants from '@/core/AppConstants';
import { AppServices } from '@/core/client/AppServices';
import { encryptText } from '@/core/client/cipher';
import { getDeviceInfo } from '@/core/deviceInfo';
import { loaderHandler, whileBusy } from '@/core/messages';
import { at, call } from '@/core/sending/call';
import { failure } from '@/core/sending/result';
import { makeRoomFor } from '@/core/signOut';
import { store, updateMenuOptions, updateUserInfo } from '@/core/store';
import type { CustomerSettings, EmployeeConfig, MenuOption, Organization, ServiceResult, UserInfo } from '@/core/types';
import { getUserInfo } from '@/core/user';

import { BaseServiceURL } from './builtInFirms';

type CustomerNumber = string | null;

/** A launch and the sign-in screen wait for these three; in a lift they had better go on with what is stored. */
const timeLimit = 12_000;

/** The firm's own address book. The fields of `EncKeysValidateCustomer` come encrypted. */
export const validateCustomer = (customerNumber: CustomerNumber) =>
  call<Organization>({
    get: BaseServiceURL + at`dashboard/ValidateCustomer?CustomerId=${customerNumber}`,
    as: 'none',
    timeLimit,
  });

/** Both configuration documents, as encrypted JSON text. */
export const getEmployerConfig = (customerNumber: CustomerNumber) =>
  call<{ TNEConfiguration: string; UserConfiguration: string }>({
    get: at`dashboard/GetEmployerConfig?CustomerId=${customerNumber}`,
    base: 'NodeURL',
    as: 'none',
    timeLimit,
  });

/** The fields of `EncKeysCustomerConfig` come encrypted. */
export const getCustomerSettings = (customerNumber: CustomerNumber) =>
  call<CustomerSettings>({
    get: at`dashboard/GetCustomerSettings?CustomerId=${customerNumber}`,
    base: 'NodeURL',
    as: 'none',
    timeLimit,
  });

export const GetEmployeeConfig = () =>
  call<EmployeeConfig[]>({
    get: (user) => at`dashboard/GetEmployeeConfig?EmployerId=${user.Employerid}&EmployeeId=${user.EmployeeID}`,
    base: 'NodeURL',
    as: 'node',
  });

export const getDynamicMenu = ({ UserID, Employerid }: UserInfo) =>
  orNothing(call<MenuOption[]>({ get: at`login/GetDynamicMenu/${UserID}/${Employerid}`, base: 'BaseURL', as: 'main' }));

export const getDynamicTabs = ({ Employerid, UserID, RoleId }: UserInfo) =>
  orNothing(
    call<{ TabName: string }[]>({
      get: at`dashBoard/GetTabsForEmployee?&employerId=${Employerid}&userId=${UserID}&roleId=${RoleId}`,
      base: 'NodeURL',
      as: 'main',
    }),
  );

export const getEmployerCustomFields = ({ Employerid }: UserInfo) =>
  orNothing(
    call<{ BusinessUnit?: string }[]>({
      get: at`customFields/GetEmployerCustomFields?employerId=${Employerid}`,
      base: 'NodeURL',
      as: 'node',
    }),
  );

/** What the app can do without: a failure gives an empty list. */
async function orNothing<Row>(asked: Promise<ServiceResult<Row[]>>): Promise<Pick<ServiceResult<Row[]>, 'payload'>> {
  const result = await asked.catch(() => undefined);
  return Array.isArray(result?.payload) ? result : { payload: [] };
}

/**
 * Signs in and keeps the user. Rejects with the payload "INVALID" when the firm does not take the name and password,
 * else with the failure as it came.
 */
export async function loginUser(
  userName: string,
  password: string,
  customerNumber?: CustomerNumber,
  idToken: string | null = null,
): Promise<UserInfo> {
  loaderHandler.showLoader('Loading');
  try {
    const user = await AppServices.signIn({
      UserName: userName,
      ...getDeviceInfo(),
      CustomerNumber: customerNumber ?? null,
      UserPassword: encryptText(password),
      Office365Token: idToken,
    });
    await makeRoomFor(user);
    store.dispatch(updateUserInfo(user));
    const menu = await getDynamicMenu(user);
    if (!getUserInfo()) throw failure(0); // the firm did not take the new credential
    store.dispatch(updateMenuOptions(menu.payload));
    return user;
  } catch (refusal: any) {
    if (refusal?.payload?.error === 'invalid_grant') throw { type: refusal.type, payload: 'INVALID' };
    throw refusal;
  } finally {
    loaderHandler.hideLoader();
  }
}

/** Mails a link with which the user can choose a new password. */
export const forgotPassword = (email: string) =>
  call<{ Message?: string }>({
    post: 'login/forgotpassword',
    base: 'BaseURL',
    as: 'none',
    contentType: AppConstants.PostRequestType.URLEncoded,
    body: { email },
    overlay: true,
  });

export const ChangePassword = (oldPassword: string, newPassword: string, confirmNewPassword: string) =>
  call<{ Message?: string }>({
    post: 'login/changepassword/',
    base: 'BaseURL',
    as: 'main',
    contentType: AppConstants.PostRequestType.URLEncoded,
    body: ({ EmploymentNumber, Employerid, EmployeeID }) => ({
      oldPassword,
      newPassword,
      confirmNewPassword,
      userName: EmploymentNumber,
      employerId: Employerid,
      employeeId: EmployeeID,
    }),
    overlay: true,
    private: true,
  });

/** Whether this is the signed-in user's password now. Rejects when the firm cannot be asked. */
export const isPassword = (password: string) =>
  whileBusy(() =>
    AppServices.signIn({ ...getUserInfo()!, UserPassword: encryptText(password), Office365Token: null }).then(
      () => true,
      (refusal) => {
        if (refusal.payload?.error !== 'invalid_grant') throw refusal;
        return false;
      },
    ),
  );
