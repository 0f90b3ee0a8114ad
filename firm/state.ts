import type { UserConfig } from '@/core/types';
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
  /** People sign in with their work e-mail address and may use Office 365. */
  emailSignIn: boolean;
  userConfig: UserConfig;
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
      emailSignIn: true,
      userConfig: userConfig(
        'Team, Leaves, News, Holiday, Attendance, Conference, Training, Travel, Expenses, Recruitment, Helpdesk, ' +
          'Documents, Survey, Separation, Tasklane',
        true,
        { RequestGeoAttendance: true, IsGeoFenceAddressEnabled: true },
      ),
      people: peopleOf('2480'),
    },
    {
      customerNumber: '100',
      id: 1,
      name: 'VLM',
      nickName: 'VLM',
      root: '/vlm',
      sharesNode: true,
      emailSignIn: false,
      userConfig: userConfig(
        'Team, Leaves, News, Holiday, Attendance, Conference, Training, Travel, Expenses, Separation, Helpdesk, ' +
          'Survey, Tasklane, Recruitment',
        true,
        { RequestGeoAttendance: false },
      ),
      people: peopleOf('100'),
    },
    {
      customerNumber: 'ORV7',
      id: 7,
      name: 'Orvantek',
      nickName: 'ORVANTEK',
      root: '/orvantek',
      sharesNode: true,
      emailSignIn: false,
      userConfig: userConfig(
        'Team, Leaves, News, Holiday, Attendance, Training, Expenses, Separation, Helpdesk, Recruitment',
        false,
      ),
      people: peopleOf('ORV7'),
    },
  ],
});

export const reportees = (firm: Firm, manager: Person) => firm.people.filter((person) => person.manager === manager.id);

/** Those of the firm's own people: the records that a firm begins with are written down for all firms together. */
export const ofFirm = <Row extends { EmployeeId: number }>(firm: Firm, records: Row[]) =>
  records.filter(({ EmployeeId }) => firm.people.some(({ id }) => id === EmployeeId));
