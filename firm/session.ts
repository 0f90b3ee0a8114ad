import { randomUUID } from 'node:crypto';

import { encrypted } from './cipher';
import { main, node, outside, refuse } from './kit';
import { accountOf } from './openid';
import { people, type Person } from './people';
import { serviceNames, servicePath } from './services';
import { reportees, type Firm, type Session, type State } from './state';

outside('validation/api').get('dashboard/ValidateCustomer', ({ state, query, host }) => {
  const firm = state.firms.find((one) => one.customerNumber === query.CustomerId);
  if (!firm) return refuse(400, 'Customer number is invalid.');
  return {
    ...encrypted({
      NickName: firm.nickName,
      ApplicationStack: `${firm.nickName}Application`,
      RootURL: host + firm.root,
      SocketURL: host,
      ...Object.fromEntries(serviceNames.map((service) => [service, host + servicePath(firm, service)])),
    }),
    CustomerNumber: firm.customerNumber,
    LogoURL: `${host}${firm.root}/Images/${firm.customerNumber}/Icons/Logo.png`,
    CSSForLogo: JSON.stringify({ width: 120, height: 25 }),
    LatestAndroidVersion: '2.0.9',
    LatestIosVersion: '1.6.8',
    ShouldForceUpdate: false,
  };
});

const beforeSignIn = node.as('none');

beforeSignIn.get('dashboard/GetEmployerConfig', ({ firm, query }) => {
  if (query.CustomerId !== firm.customerNumber) return refuse(400, 'Customer number is invalid.');
  return encrypted({
    TNEConfiguration: JSON.stringify(firm.tneConfig),
    UserConfiguration: JSON.stringify(firm.userConfig),
  });
});

beforeSignIn.get('dashboard/GetCustomerSettings', ({ firm, query }) => {
  if (query.CustomerId !== firm.customerNumber) return refuse(400, 'Customer number is invalid.');
  const { IsEmailLoginEnabled, IsOffice365LoginEnabled, TrainingCertificateDocument, ...keys } = firm.settings;
  return { ...encrypted(keys), IsEmailLoginEnabled, IsOffice365LoginEnabled, TrainingCertificateDocument };
});

const roleIds: Record<Person['role'], number> = {
  Administrator: 1,
  HR: 2,
  Manager: 3,
  Employee: 4,
  'Accounts Manager': 5,
  RecruitmentAdmin: 6,
  Recruiter: 7,
  'Managing Director': 8,
};

main.as('none').post('login', ({ firm, state, body, headers }) => {
  const office365Token = headers['azuread-token'];
  const person = firm.people.find((one) =>
    office365Token
      ? one.userName === accountOf(firm, office365Token)
      : one.userName === body.username?.trim().toLowerCase() && one.password === body.password,
  );
  if (!person || (body.customerNumber && body.customerNumber !== firm.customerNumber)) {
    const refusal = { error: 'invalid_grant', error_description: 'The user name or password is incorrect.' };
    return Response.json(refusal, { status: 400 });
  }
  const [token_type, access_token] = openSession(state, firm, person).main.split(' ');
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

function openSession(state: State, firm: Firm, person: Person): Session {
  const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
  const claims = part({ employeeId: person.id, employerId: firm.id });
  const session = {
    firm,
    person,
    main: `bearer ${randomUUID()}`,
    node: `Bearer ${part({ alg: 'HS256', typ: 'JWT' })}.${claims}.${randomUUID()}`,
    secure: `SecureToken=${randomUUID()}`,
  };
  state.sessions.push(session);
  return session;
}

const sessionOf = (state: State, { authorization }: Record<string, string>) =>
  state.sessions.find((session) => session.main === authorization)!;

main.post('login/GetJWTToken/:employeeId', ({ state, headers }) => sessionOf(state, headers).node.split(' ')[1]);
main.post('login/GetSecureToken/:employeeId', ({ state, headers }) => sessionOf(state, headers).secure);

const recruiting: Person['role'][] = ['HR', 'Administrator', 'RecruitmentAdmin', 'Recruiter'];

/** They may refer friends. */
const referring = [people.noor, people.ilse].map(({ userName }) => userName);

const menus: { name: string; roles?: Person['role'][]; others?: string[] }[] = [
  { name: 'Leave &amp; Attendance' },
  { name: 'Leaves' },
  { name: 'Tasklane' },
  { name: 'TimeSheet Approval', roles: ['Manager', 'Administrator'] },
  { name: 'Travel Request' },
  { name: 'Expense Request' },
  { name: 'Training' },
  { name: 'LMS' },
  { name: 'Conference Room Booking' },
  { name: 'Employee Self Service' },
  { name: 'My Details' },
  { name: 'Survey' },
  { name: 'Separation' },
  { name: 'Recruitment', roles: [...recruiting, 'Manager'], others: referring },
  { name: 'Candidate Referral', roles: [], others: referring },
  ...['View Job Postings', 'RRS Dashboard', 'Interview Dashboard', 'Shortlisting Dashboard'].map((name) => ({
    name,
    roles: [...recruiting, 'Manager' as const],
  })),
  { name: 'Candidate Dashboard', roles: recruiting },
];

main.get('login/GetDynamicMenu/:userId/:employerId', ({ me }) =>
  menus
    .filter(({ roles, others }) => !roles || roles.includes(me.role) || others?.includes(me.userName))
    .map(({ name }) => ({ MenuName: name })),
);

const tabs = ['Leave', 'Attendance Regularization', 'Work From Home', 'Optional Holiday', 'Request Comp-Off'];

node
  .as('main')
  .get('dashBoard/GetTabsForEmployee', ({ me }) =>
    tabs
      .filter((name) => name !== 'Leave' || me.userName !== people.sunniva.userName)
      .map((name) => ({ TabName: name })),
  );

node.get('dashboard/GetEmployeeConfig', () => [{ IsGoogleKeyEnabled: true, IsAutoCheckInOutEnabled: false }]);

node.get('customFields/GetEmployerCustomFields', () => [{ BusinessUnit: 'Business Unit' }]);
