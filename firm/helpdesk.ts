import dayjs from 'dayjs';

import type { HelpDeskRequest, SupportContact } from '@/features/helpdesk/requests/types';

import { pdf } from './documents';
import { day, newId, node, only, perFirm, refuse, stamp } from './kit';
import { people, type Person } from './people';
import { ofFirm, type Firm } from './state';
import { waiting } from './waiting';

interface Request {
  id: number;
  EmployeeId: number;
  type: string;
  categoryId: number;
  requestedFor: string;
  details: string;
  status: 'Submitted' | 'In Progress' | 'Closed';
  on: string;
  statusOn: string;
  /** As Base64 text. */
  document: string;
  HRComments?: string;
}

const categories = [
  { CategoryId: 1, CategoryType: 'Request', CategoryName: 'Payslip and salary' },
  { CategoryId: 2, CategoryType: 'Request', CategoryName: 'Letter for an authority' },
  { CategoryId: 3, CategoryType: 'Request', CategoryName: 'Others' },
  { CategoryId: 4, CategoryType: 'Complaint', CategoryName: 'Canteen' },
  { CategoryId: 5, CategoryType: 'Complaint', CategoryName: 'Mother care' },
  { CategoryId: 6, CategoryType: 'Suggestion', CategoryName: 'Working hours' },
  { CategoryId: 7, CategoryType: 'Suggestion', CategoryName: 'Others' },
];

node.get('helpdesk/GetHelpdeskCategory', ({ firm, query }) =>
  categories
    .filter(({ CategoryType }) => CategoryType === query.categoryType)
    // VLM takes no suggestions.
    .filter(({ CategoryType }) => CategoryType !== 'Suggestion' || firm.customerNumber !== '100')
    .map((category) => ({ ...category, IsActive: 'Y' })),
);

node.get('helpdesk/GetSupportcontactdetails', ({ firm }): SupportContact[] => {
  const contact = (BusinessUnitName: string, person: Person, ContactNo: string | null) => ({
    BusinessUnitName,
    EmployeeID: person.id,
    EmployeeName: person.name,
    Designation: person.designation,
    ContactNo,
    EmailID: person.userName.includes('@') ? person.userName : `${person.userName}@firm.example`,
  });
  const of = (role: Person['role']) => firm.people.filter((person) => person.role === role);
  return [
    ...of('HR').map((person) => contact('Purchasing', person, '+44 7700 900412/+44 1632 960412')),
    ...of('HR').map((person) => contact('Logistics and Representations Abroad', person, '+44 7700 900412')),
    ...of('Accounts Manager').map((person) => contact('Purchasing', person, '+44 7700 900017')),
    ...of('HR').map((person) => contact('Accounts', person, null)),
  ];
});

export const requests = perFirm((firm): Request[] => {
  const request = (person: Person, categoryId: number, days: number, requestedFor: string, details: string) => ({
    id: newId(),
    EmployeeId: person.id,
    type: categories.find(({ CategoryId }) => CategoryId === categoryId)!.CategoryType,
    categoryId,
    requestedFor,
    details,
    status: 'Submitted' as const,
    on: stamp(day(days)),
    statusOn: stamp(day(days)),
    document: '',
  });
  const permit =
    'I am moving to the new depot on the 20th. May I park there from then on, and what do I have to bring?';
  return ofFirm(firm, [
    { ...request(people.kwame, 3, -1, 'Parking permit', permit), id: 8001, document: pdf('Car').toString('base64') },
    request(people.maximiliane, 1, -4, 'Payslip and salary', 'My payslip lacks the overtime of the stocktaking.'),
    request(people.idris, 4, -2, 'Canteen', 'There is never any soup left after one o’clock.'),
  ]);
});

const open = (firm: Firm, me: Person) =>
  me.role === 'HR' ? requests(firm).filter(({ status }) => status !== 'Closed') : [];

waiting('Help Desk', 'Help Desk Requests', (firm, me) => open(firm, me).length);

node.post('helpdesk/InsertHelpdeskRequest', ({ firm, me, body }) => {
  const category = categories.find(({ CategoryId }) => CategoryId === body.CategoryId);
  if (category?.CategoryType !== body.CategoryType) return refuse(400, 'This category belongs to something else.');
  if (!body.RequestedFor || !body.RequestDetails) return refuse(400, 'Category or details are missing.');
  requests(firm).unshift({
    id: newId(),
    EmployeeId: me.id,
    type: body.CategoryType,
    categoryId: body.CategoryId,
    requestedFor: body.RequestedFor,
    details: body.RequestDetails,
    status: 'Submitted',
    on: stamp(dayjs()),
    statusOn: stamp(dayjs()),
    document: body.SupportDocument,
  });
  return true;
});

function shown(firm: Firm, request: Request): HelpDeskRequest {
  const person = firm.people.find(({ id }) => id === request.EmployeeId)!;
  return {
    HelpdeskRequestId: request.id,
    EmployeeId: person.id,
    EmployeeName: person.name,
    EmploymentNumber: person.number,
    BusinessUnit: person.unit,
    CategoryId: request.categoryId,
    CategoryType: request.type,
    RequestedFor: request.requestedFor,
    RequestDetails: request.details,
    RequestStatus: request.status,
    RequestStatusDate: request.statusOn,
    InitiatedOn: request.on,
    InitiatedBy: person.name,
  };
}

function find(firm: Firm, me: Person, id: number | string) {
  only(me, 'HR');
  return requests(firm).find((one) => String(one.id) === String(id)) ?? refuse(404, 'Request not found.');
}

node.get('notification/GetHRHelpDeskNotification', ({ firm, me }) =>
  open(firm, me).map((request) => shown(firm, request)),
);

node.get('notification/GetHelpdeskRequestDetails', ({ firm, me, query }) => [
  shown(firm, find(firm, me, query.helpdeskRequestId)),
]);

node.post('notification/UpdateHelpDeskRequest', ({ firm, me, body }) => {
  const request = find(firm, me, body.HelpdeskRequestId);
  if (request.status === 'Closed') return refuse(409, 'This request is already closed.');
  request.status = body.RequestStatus;
  request.statusOn = stamp(dayjs());
  request.HRComments = body.HRComments;
  request.document = body.SupportDocument ?? request.document;
  return true;
});
