import type { UserConfig } from '@/core/types';

import { password, people, type SignIn } from './people';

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
  /** Where its web host starts. */
  root: string;
  /** One server answers for rooms, timesheets and surveys too. */
  oneNode: boolean;
  emailSignIn: boolean;
  office365SignIn: boolean;
  userConfig: UserConfig;
  people: Person[];
}

export interface Person extends SignIn {
  password: string;
}

/** One sign-in with its three credentials, each as the app has to send it. */
export interface Session {
  firm: Firm;
  person: Person;
  main: string;
  node: string;
  secure: string;
}

const options = ['Team', 'Leaves', 'News', 'Holiday', 'Attendance', 'Training', 'Expenses', 'Separation', 'Helpdesk'];
const profile = {
  AllowedOptions: [
    'Employee Summary',
    'Personal Details',
    'Employment Details',
    'Contact Details',
    'Passport & Visa Details',
    'Bank Details',
  ],
  EmploymentDetails: {
    TotalExperience: true,
    CompanyExperience: true,
    AttendanceCalendar: true,
    NoticePeriod: true,
    UAN: true,
    PF: true,
  },
};

const userConfig = (more: string[], { chat, home = {} }: { chat: boolean; home?: object }): UserConfig => ({
  HomeScreen: {
    AllowedOptions: [...options, ...more],
    HeaderVisible: true,
    PunchInAllowed: true,
    PunchOutAllowed: true,
    ManualPunchInEnabled: true,
    ...home,
  },
  ProfileScreen: profile,
  RecruitmentScreen: {
    AllowedOptions: ['RRS Dashboard', 'Interview Dashboard', 'Candidate Referral', 'Candidate Dashboard'],
  },
  ChatScreen: { isEnabled: chat },
  VoieButton: { isEnabled: true },
  Common: { MaxImportDocumentSize: 5 },
});

const everyoneAt = (customerNumber: string): Person[] =>
  Object.values(people)
    .filter((person) => person.firm === customerNumber)
    .map((person) => ({ ...person, password }));

export const freshState = (): State => ({
  sessions: [],
  firms: [
    {
      customerNumber: '2480',
      id: 2480,
      name: 'Marenholt',
      nickName: 'MARENHOLT',
      root: '/marenholt',
      oneNode: false,
      emailSignIn: true,
      office365SignIn: true,
      userConfig: userConfig(['Conference', 'Travel', 'Survey', 'Tasklane', 'Recruitment', 'Documents'], {
        chat: true,
        home: { RequestGeoAttendance: true, IsGeoFenceAddressEnabled: true },
      }),
      people: everyoneAt('2480'),
    },
    {
      customerNumber: '100',
      id: 1,
      name: 'VLM',
      nickName: 'VLM',
      root: '/vlm',
      oneNode: true,
      emailSignIn: false,
      office365SignIn: false,
      userConfig: userConfig(['Conference', 'Travel', 'Survey', 'Tasklane', 'Recruitment'], { chat: true }),
      people: everyoneAt('100'),
    },
    {
      customerNumber: 'ORV7',
      id: 7,
      name: 'Orvantek',
      nickName: 'ORVANTEK',
      root: '/orvantek',
      oneNode: true,
      emailSignIn: false,
      office365SignIn: false,
      userConfig: userConfig(['Recruitment'], { chat: false }),
      people: everyoneAt('ORV7'),
    },
  ],
});

export const reportees = (firm: Firm, manager: Person) => firm.people.filter((person) => person.manager === manager.id);
