import type { CustomerSettings, TNEConfig, UserConfig } from '@/core/types';
import { tneConfiguration } from '@/core/tne/usualTNEConfig';
import { userConfiguration } from '@/features/session/defaultConfigurations';

import { people, type Person } from './people';

/** The practice firms as they are at one moment. Each started instance has its own. */
export interface State {
  firms: Firm[];
  sessions: Session[];
}

export interface Firm {
  /** What a person types in at first. */
  customerNumber: string;
  /** The employer's id in the records of its services. */
  id: number;
  name: string;
  nickName: string;
  /** The path on which its web host lies. */
  root: string;
  /** Its node service answers for rooms, timesheets and surveys too. */
  sharesNode: boolean;
  userConfig: UserConfig;
  /** How it has its travel and expense screens. A test may change it before it signs in. */
  tneConfig: TNEConfig;
  settings: CustomerSettings;
  people: Person[];
}

/** One sign-in with its three credentials, each as the app has to send it. */
export interface Session {
  firm: Firm;
  person: Person;
  main: string;
  node: string;
  secure: string;
}

const userConfig = (options: string, chat: boolean, home = {}): UserConfig => {
  const usual = userConfiguration(options.split(', '), chat);
  return { ...usual, HomeScreen: { ...usual.HomeScreen, RequestGeoAttendance: false, ...home } };
};

/** As usual, but for what the firm has otherwise in some of the groups. */
const tneConfig = (own: TNEConfig = {}): TNEConfig => {
  const usual: TNEConfig = structuredClone(tneConfiguration);
  for (const [group, values] of Object.entries(own)) usual[group] = { ...usual[group], ...values };
  return usual;
};

const settings = (own: Partial<CustomerSettings> = {}): CustomerSettings => ({
  GoogleAPIKey: 'practice-geocoding',
  AzureSubscriptionKey: 'practice-faces',
  AzureApplicationClientId: '',
  AzureApplicationTenantId: '',
  AzureApplicationClientSecret: 'practice-teams',
  GoToMeetingBasicToken: 'practice-gotomeeting',
  ZoomMeetingAccessToken: 'practice-zoom',
  IsEmailLoginEnabled: false,
  IsOffice365LoginEnabled: false,
  TrainingCertificateDocument: '',
  ...own,
});

const peopleOf = (customerNumber: string): Person[] =>
  Object.values(people)
    .filter((person) => person.customerNumber === customerNumber)
    .map((person) => ({ ...person }));

export const freshState = (): State => ({
  sessions: [],
  firms: [
    {
      customerNumber: '2480',
      id: 31,
      name: 'Marenholt',
      nickName: 'MARENHOLT',
      root: '/marenholt',
      sharesNode: false,
      userConfig: userConfig(
        'Team, Leaves, News, Holiday, Attendance, Conference, Training, Travel, Expenses, Recruitment, Helpdesk, ' +
          'Documents, Survey, Separation, Tasklane',
        true,
        { RequestGeoAttendance: true, IsGeoFenceAddressEnabled: true },
      ),
      // Bills are shared among colleagues and have limits.
      tneConfig: tneConfig({
        SplitWith: { Visible: true },
        CheckExpenseLimit: { Enabled: true },
        ExpenseTypeIcon: { isDefaultIcon: true },
      }),
      settings: settings({
        AzureApplicationClientId: 'quorvane',
        AzureApplicationTenantId: '2480',
        IsEmailLoginEnabled: true,
        IsOffice365LoginEnabled: true,
        TrainingCertificateDocument: 'Certificate.docx',
      }),
      people: peopleOf('2480'),
    },
    {
      customerNumber: '100',
      id: 1,
      name: 'VLM',
      nickName: 'VLM',
      root: '/vlm',
      sharesNode: true,
      userConfig: userConfig(
        'Team, Leaves, News, Holiday, Attendance, Conference, Training, Travel, Expenses, Separation, Helpdesk, ' +
          'Survey, Tasklane, Recruitment',
        true,
        { RequestGeoAttendance: false },
      ),
      // It works with project codes, and other people decide on journeys abroad.
      tneConfig: tneConfig({
        isCostCenter: { Label: 'Project Code', Visible: true, showProjectCodes: true },
        MultipleWorkFlow: { isMultipleWorkFlow: true, uniqueTravelTypes: [{ id: 152, module: 'OverseasTravel' }] },
      }),
      settings: settings(),
      people: peopleOf('100'),
    },
    {
      customerNumber: 'ORV7',
      id: 7,
      name: 'Orvantek',
      nickName: 'ORVANTEK',
      root: '/orvantek',
      sharesNode: true,
      userConfig: userConfig(
        'Team, Leaves, News, Holiday, Attendance, Training, Expenses, Separation, Helpdesk, Recruitment',
        false,
      ),
      // Bills are shared among colleagues, have limits, and are paid in part.
      tneConfig: tneConfig({
        SplitWith: { Visible: true },
        CheckExpenseLimit: { Enabled: true },
        ApprovedAmount: { isEditable: true },
      }),
      settings: settings(),
      people: peopleOf('ORV7'),
    },
  ],
});

export const managerOf = (firm: Firm, { manager }: Person) => firm.people.find(({ id }) => id === manager);

/** Whether somebody stands above a colleague, be it by several steps. */
export function isAbove(firm: Firm, me: Person, person: Person): boolean {
  const manager = managerOf(firm, person);
  return !!manager && (manager.id === me.id || isAbove(firm, me, manager));
}

export const reportees = (firm: Firm, manager: Person) => firm.people.filter((person) => person.manager === manager.id);

/** Those of the firm's own people: the records that a firm begins with are written down for all firms together. */
export const ofFirm = <Row extends { EmployeeId: number }>(firm: Firm, records: Row[]) =>
  records.filter(({ EmployeeId }) => firm.people.some(({ id }) => id === EmployeeId));
