import { randomUUID } from 'node:crypto';

import { encrypted } from './cipher';
import { main, node, outside, refuse } from './kit';
import { reportees, type Firm, type Person, type Session, type State } from './state';

/** Where the services of a firm lie under its web host. */
export const folders = {
  BaseURL: 'WebAPI',
  NodeURL: 'node',
  TrainingURL: 'training',
  ConferenceURL: 'conference',
  TravelAndExpenseURL: 'travel',
  TasklaneURL: 'tasklane',
  SurveyURL: 'survey',
  RasURL: 'ras',
};

export const pathOf = (firm: Firm, service: keyof typeof folders) => {
  const onNode = firm.oneNode && ['ConferenceURL', 'TasklaneURL', 'SurveyURL'].includes(service);
  return `${firm.root}/${folders[onNode ? 'NodeURL' : service]}/api/`;
};

const byNumber = (state: State, number: string) =>
  state.firms.find((firm) => firm.customerNumber === number) ?? refuse(400, 'Invalid customer number.');

outside('validation/api').get('dashboard/ValidateCustomer', ({ state, query, host }) => {
  const firm = byNumber(state, query.CustomerId);
  const services = Object.keys(folders) as (keyof typeof folders)[];
  return {
    ...encrypted({
      NickName: firm.nickName,
      ApplicationStack: `${firm.nickName}Application`,
      RootURL: host + firm.root,
      SocketURL: host,
      ...Object.fromEntries(services.map((service) => [service, host + pathOf(firm, service)])),
    }),
    CustomerNumber: firm.customerNumber,
    LogoURL: `${host}${firm.root}/Images/${firm.customerNumber}/Icons/Logo.png`,
    CSSForLogo: JSON.stringify({ width: 120, height: 25 }),
    LatestAndroidVersion: '2.0.9',
    LatestIosVersion: '1.6.8',
    ShouldForceUpdate: false,
  };
});

const open = node.as('none');

open.get('dashboard/GetEmployerConfig', ({ firm }) =>
  encrypted({ TNEConfiguration: JSON.stringify({}), UserConfiguration: JSON.stringify(firm.userConfig) }),
);

open.get('dashboard/GetCustomerSettings', ({ firm }) => ({
  ...encrypted({
    GoogleAPIKey: 'practice-geocoding',
    AzureSubscriptionKey: 'practice-faces',
    AzureApplicationClientId: firm.office365SignIn ? 'quorvane' : '',
    AzureApplicationTenantId: firm.office365SignIn ? firm.nickName.toLowerCase() : '',
    AzureApplicationClientSecret: 'practice-teams',
    GoToMeetingBasicToken: 'practice-gotomeeting',
    ZoomMeetingAccessToken: 'practice-zoom',
  }),
  IsEmailLoginEnabled: firm.emailSignIn,
  IsOffice365LoginEnabled: firm.office365SignIn,
  TrainingCertificateDocument: '',
}));

const roleIds: Record<Person['role'], number> = {
  Administrator: 1,
  HR: 2,
  Manager: 3,
  Employee: 4,
  'Accounts Manager': 5,
};

main.as('none').post('login', ({ firm, state, body }) => {
  const person = firm.people.find(
    (one) => one.login === body.username?.toLowerCase() && one.password === body.password,
  );
  if (!person || (body.customerNumber && body.customerNumber !== firm.customerNumber)) {
    return Response.json(
      { error: 'invalid_grant', error_description: 'The user name or password is incorrect.' },
      { status: 400 },
    );
  }
  const session = signIn(state, firm, person);
  const [token_type, access_token] = session.main.split(' ');
  return {
    access_token,
    token_type,
    expires_in: 86399,
    EmployeeID: person.id,
    Employerid: firm.id,
    UserID: String(person.id),
    RoleId: roleIds[person.role],
    RoleName: person.role,
    Name: person.name,
    Designation: person.designation,
    Reportees: reportees(firm, person).length,
    EmploymentNumber: person.number,
    IsAutoPresent: false,
    LatestMobileAppVersion: '2.0.9',
    IsGlobalAccess: person.role === 'Administrator' ? 'Y' : 'N',
  };
});

function signIn(state: State, firm: Firm, person: Person): Session {
  const text = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
  const jwt = [text({ alg: 'HS256', typ: 'JWT' }), text({ employeeId: person.id, employerId: firm.id }), randomUUID()];
  const session = {
    firm,
    person,
    main: `bearer ${randomUUID()}`,
    node: `Bearer ${jwt.join('.')}`,
    secure: `SecureToken=${randomUUID()}`,
  };
  state.sessions.push(session);
  return session;
}

const sessionOf = (state: State, { authorization }: Record<string, string>) =>
  state.sessions.find((session) => session.main === authorization)!;

main.post('login/GetJWTToken/:employeeId', ({ state, headers }) => sessionOf(state, headers).node.split(' ')[1]);
main.post('login/GetSecureToken/:employeeId', ({ state, headers }) => sessionOf(state, headers).secure);
