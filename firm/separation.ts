import dayjs, { type Dayjs } from 'dayjs';

import type {
  PendingResignationRow,
  ResignationDetail,
  SeparationActivity,
} from '@/features/helpdesk/separation/types';

import { day, main, newId, node, only, perFirm, refuse, stamp } from './kit';
import { dayOff, leaves } from './leave';
import { people, type Person } from './people';
import { isAbove, ofFirm, type Firm } from './state';
import { waiting } from './waiting';
import { profileOf } from './workplace';

interface Resignation {
  id: number;
  EmployeeId: number;
  reason: number;
  otherReason: string;
  secondary: string;
  /** The days are "2026-03-11". */
  letter: string;
  requested: string;
  comments: string;
  status: 'Pending' | 'Approved' | 'Rejected';
  managerComments: string;
  lastDay: string | null;
  addsLeaves: string | null;
  /** HR has had its last word on the date. */
  isConfirmed?: boolean;
  hasInterview?: boolean;
  pullback?: { on: string; reason: string; status: 'Pending' | 'Approved' | 'Rejected' };
}

const reasons = [
  [1, 'Better pay elsewhere'],
  [2, 'Moving to another town'],
  [3, 'Working hours'],
  [4, 'Way to work'],
  [5, 'Family'],
  [13, 'Other'],
].map(([ResignationId, ResignationDescription]) => ({ ResignationId, ResignationDescription }));

const types = ['Resignation', 'Retirement', 'End of contract'].map((SeparationTypeDescription, i) => ({
  SeparationTypeId: i + 1,
  SeparationTypeDescription,
  IsActive: 'Y',
}));

const ownList =
  <Row>(rows: Row[]) =>
  ({ firm, query }: { firm: Firm; query: Record<string, string> }) =>
    String(firm.id) === query.employerId ? rows : [];
node.get('separation/GetResignationReason', ownList(reasons));
node.get('separation/GetSeparationType', ownList(types));

const resignations = perFirm((firm): Resignation[] =>
  ofFirm(firm, [
    {
      id: newId(),
      EmployeeId: people.kwame.id,
      reason: 1,
      otherReason: '',
      secondary: 'Working hours, Way to work',
      letter: day(-9).format('YYYY-MM-DD'),
      requested: day(14).format('YYYY-MM-DD'),
      comments: 'I was offered the planning of a whole site. I hand over my routes before I go.',
      status: 'Pending',
      managerComments: '',
      lastDay: null,
      addsLeaves: null,
    },
  ]),
);

/** Rejected or taken back, it is as if it had never been written. */
const isCurrent = ({ status, pullback }: Resignation) => status !== 'Rejected' && pullback?.status !== 'Approved';
const currentOf = (firm: Firm, person: Person) =>
  resignations(firm).find((one) => one.EmployeeId === person.id && isCurrent(one));
const isBeingPulledBack = ({ pullback }: Resignation) => pullback?.status === 'Pending';

const withId = (firm: Firm, id: unknown) => firm.people.find((person) => String(person.id) === String(id));
const personOf = (firm: Firm, { EmployeeId }: Resignation) => withId(firm, EmployeeId)!;

/** The manager's manager or, with nobody above, the manager. */
function deciderFor(firm: Firm, person: Person) {
  const manager = withId(firm, person.manager);
  return withId(firm, manager?.manager) ?? manager;
}

const isHR = ({ role }: Person) => role === 'HR' || role === 'Administrator';

/** Whose resignation is asked for, if this person may read it. */
function readable(firm: Firm, me: Person, id: string) {
  const person = withId(firm, id) ?? refuse(404, 'Employee not found.');
  if (person.id !== me.id && !isHR(me) && !isAbove(firm, me, person)) {
    return refuse(403, 'You are not allowed to see this resignation.');
  }
  return person;
}

// The notice period

/** The depots count calendar days, the offices working days. */
const countsAllDays = ({ unit }: Person) => unit === 'Logistics';

function noticeFrom(firm: Firm, person: Person, letter: Dayjs) {
  const length = profileOf(firm, person).NoticePeriod!;
  if (countsAllDays(person)) return { length, end: letter.add(length, 'day') };
  let end = letter;
  for (let left = length; left > 0;) {
    end = end.add(1, 'day');
    if (!dayOff(firm, end)) left -= 1;
  }
  return { length, end };
}

node.get('separation/GetNoticePeriodDetails', ({ firm, me, query }) => {
  const person = readable(firm, me, query.empID);
  const { length, end } = noticeFrom(firm, person, dayjs(query.fromDate));
  const current = currentOf(firm, person);
  const missing = current?.letter === query.fromDate ? end.diff(current.requested, 'day') : 0;
  return [
    {
      NoticePeriod: length,
      EmpNoticePeriodShortFall: Math.max(missing, 0),
      EndofNoticePeriodDate: stamp(end),
    },
  ];
});

// Reading

const written = (date: string | null) => date && stamp(dayjs(date));

function shown(firm: Firm, one: Resignation): ResignationDetail {
  const person = personOf(firm, one);
  const { end } = noticeFrom(firm, person, dayjs(one.letter));
  const away = leaves(firm).filter(
    ({ EmployeeId, status, Fromdate }) =>
      EmployeeId === person.id && status === 'Approved' && Fromdate >= one.letter && !end.isBefore(Fromdate),
  );
  return {
    ResignationDetailId: one.id,
    SeparationTypeId: 1,
    ResignationId: String(one.reason), // a number in the list of reasons
    ResignationDescription: String(reasons.find((row) => row.ResignationId === one.reason)?.ResignationDescription),
    ResignationTypeDetails: one.otherReason,
    ResignationSecReason: one.secondary,
    ResignationDate: written(one.letter),
    RequestedReleavingDate: written(one.requested),
    ActualReleavingDate: written(one.lastDay),
    EndofNoticePeriod: stamp(end),
    NoticePeriod: stamp(end),
    ContractEndDate: null,
    Comments: one.comments,
    ManagerComments: one.managerComments,
    PullbackComments: one.pullback?.reason ?? null,
    ApproveStatus: one.status,
    NoticePeriodType: countsAllDays(person) ? 'C' : 'W',
    NoOfDays: away.reduce((sum, { NoofDays }) => sum + NoofDays, 0),
    LeaveApplicableYesNo: one.addsLeaves,
  };
}

node.get('separation/GetResignationDetails', ({ firm, me, query }) => {
  const current = currentOf(firm, readable(firm, me, query.employeeId));
  return current ? [shown(firm, current)] : [];
});

node.get('separation/CheckL2ManagerNew', ({ firm, me, query }) => {
  const person = withId(firm, query.employeeId);
  return [{ L2Manager: person && deciderFor(firm, person) === me ? 'Y' : 'N' }];
});

/** Managers get what they decide on, HR what was approved, until it has confirmed the date. */
const waitingFor = (firm: Firm, me: Person) =>
  resignations(firm).filter((one) => {
    if (!isCurrent(one) || one.EmployeeId === me.id) return false;
    if (one.status === 'Approved') return isHR(me) && !one.isConfirmed;
    return deciderFor(firm, personOf(firm, one)) === me && !isBeingPulledBack(one);
  });

const pullbacksFor = (firm: Firm, me: Person) =>
  resignations(firm).filter(
    (one) => isCurrent(one) && isBeingPulledBack(one) && deciderFor(firm, personOf(firm, one)) === me,
  );

waiting('Separation', 'Resignation Details', (firm, me) => waitingFor(firm, me).length);
waiting('Separation', 'Resignation Pullback Details', (firm, me) => pullbacksFor(firm, me).length);

node.get('separation/GetAllResignationDetails', ({ firm, me }) =>
  waitingFor(firm, me).map((one): PendingResignationRow => {
    const { name, number, id } = personOf(firm, one);
    const { ResignationDate, RequestedReleavingDate, NoticePeriod, ApproveStatus } = shown(firm, one);
    return {
      EmployeeId: id,
      EmployeeName: name,
      EmploymentNumber: [number],
      ResignationDate,
      RequestedReleavingDate,
      NoticePeriod,
      ApproveStatus,
    };
  }),
);

node.get('separation/GetResignationPullbackRequests', ({ firm, me }) =>
  pullbacksFor(firm, me).map((one): PendingResignationRow => {
    const { name, number, id } = personOf(firm, one);
    return {
      EmployeeId: id,
      EmployeeName: name,
      EmploymentNumber: number,
      ResignationDate: written(one.letter),
      Pullbackdate: one.pullback!.on,
    };
  }),
);

// Resigning, and thinking better of it

node.post('separation/AddResignationDetails', ({ firm, me, body }) => {
  if (currentOf(firm, me)) return refuse(409, 'Your resignation is already recorded.');
  const { ResignationId, ResignationDate, RequestedReleavingDate, Comments } = body;
  if (!reasons.some((row) => row.ResignationId === ResignationId) || !Comments) {
    return refuse(400, 'Reason or comments are missing.');
  }
  if (!ResignationDate || !(RequestedReleavingDate >= ResignationDate)) return refuse(400, 'These dates cannot be.');
  resignations(firm).unshift({
    id: newId(),
    EmployeeId: me.id,
    reason: ResignationId,
    otherReason: body.ResignationReasonOther,
    secondary: body.ResignationReasonSecondary,
    letter: ResignationDate,
    requested: RequestedReleavingDate,
    comments: Comments,
    status: 'Pending',
    managerComments: '',
    lastDay: null,
    addsLeaves: null,
  });
  return true;
});

node.post('separation/ResignationPullback', ({ firm, me, body }) => {
  const current = currentOf(firm, me);
  if (!current || current.id !== body.ResignationDetailId) return refuse(404, 'Resignation not found.');
  if (current.pullback) return refuse(409, 'You have already asked for this.');
  if (!body.PullbackComments) return refuse(400, 'Enter pullback reason!');
  current.pullback = { on: stamp(dayjs()), reason: body.PullbackComments, status: 'Pending' };
  return true;
});

// Deciding

const resignationWith = (firm: Firm, id: unknown) =>
  resignations(firm).find((one) => String(one.id) === String(id)) ?? refuse(404, 'Resignation not found.');

const midnight = / 00:00:00$/;

const decisions: Record<string, (firm: Firm, one: Resignation, body: any) => void> = {
  ResignationDetails(firm, one, body) {
    if (isBeingPulledBack(one)) refuse(409, 'The employee has asked to take this resignation back.');
    if (one.status !== 'Pending' || !isCurrent(one)) {
      refuse(409, `This resignation is already ${isCurrent(one) ? one.status.toLowerCase() : 'closed'}.`);
    }
    if (body.IsApprove && !midnight.test(body.ActualRelievingDate)) refuse(400, 'The last day is missing.');
    one.status = body.IsApprove ? 'Approved' : 'Rejected';
    one.managerComments = body.Comment;
    if (!body.IsApprove) return;
    one.lastDay = body.ActualRelievingDate.replace(midnight, '');
    one.addsLeaves = body.LeaveApplicableYesNo;
    activities(firm).push(...activitiesFor(firm, one));
  },
  ResignationPullback(firm, one, body) {
    if (!isBeingPulledBack(one)) refuse(409, 'This request is already decided.');
    one.pullback!.status = body.IsApprove ? 'Approved' : 'Rejected';
    if (!body.IsApprove) return;
    const left = activities(firm).filter(({ resignation }) => resignation !== one);
    activities(firm).splice(0, Infinity, ...left);
  },
};

main.post('dashboard/ApproveRejectRequest', ({ firm, me, body }) => {
  const decide = decisions[body.RequestType] ?? refuse(400, 'Unknown type of request.');
  const one = resignationWith(firm, body.TransId);
  if (deciderFor(firm, personOf(firm, one)) !== me) refuse(403, 'Only the manager above can decide on this request.');
  if (!body.Comment) refuse(400, 'Please enter Manager Comments.');
  decide(firm, one, body);
  return { Message: body.IsApprove ? 'Request approved successfully.' : 'Request rejected successfully.' };
});

node.post('separation/UpdateResignationByAdmin', ({ firm, me, body }) => {
  only(me, 'HR', 'Administrator');
  const one = resignationWith(firm, body.ResignationDetailId);
  if (one.EmployeeId === me.id) return refuse(403, 'Somebody else has to do this for you.');
  if (one.status !== 'Approved' || !isCurrent(one)) return refuse(409, 'This resignation is not approved.');
  if (!midnight.test(body.ActualReleavingDate)) return refuse(400, 'The last day is missing.');
  one.lastDay = body.ActualReleavingDate.replace(midnight, '');
  one.addsLeaves = body.LeaveApplicableYesNo;
  one.isConfirmed = true;
  return true;
});

// What the departments do before somebody leaves

interface Activity {
  id: number;
  resignation: Resignation;
  owner: Person;
  name: string;
  description: string;
  on: string;
}

const activities = perFirm((): Activity[] => []);

function activitiesFor(firm: Firm, resignation: Resignation) {
  const withRole = (role: Person['role']) => firm.people.find((person) => person.role === role);
  const tasks: [Person | undefined, string, string][] = [
    [withId(firm, personOf(firm, resignation).manager), 'Handover', 'Work, keys and documents are handed over.'],
    [withRole('Accounts Manager'), 'Accounts', 'Advances and claims are settled.'],
    [withRole('HR'), 'Papers', 'Reference and last payslip are written.'],
  ];
  return tasks.flatMap(([owner, name, description]): Activity[] =>
    owner ? [{ id: newId(), resignation, owner, name, description, on: stamp(dayjs()) }] : [],
  );
}

main.get('dashboard/ActivityApprovalList/:employeeId', ({ firm, me }) =>
  activities(firm)
    .filter(({ owner }) => owner === me)
    .map((one): SeparationActivity => {
      const leaver = personOf(firm, one.resignation);
      return {
        ActivityDetailId: one.id,
        employeeName: leaver.name,
        EmploymentNumber: leaver.number,
        ActivityName: one.name,
        ActivityDescription: one.description,
        DueDate: dayjs(one.resignation.lastDay).format('DD-MMM-YYYY'),
        ActivityOwnerName: one.owner.name,
        InitiatedOn: dayjs(one.on).format('DD-MMM-YYYY'),
      };
    }),
);

for (const path of ['ApproveWorkFlowRequest', 'RejectWorkFlowRequest']) {
  node.post(`notification/${path}`, ({ firm, me, body }) => {
    if (body.RequestType !== 'ResignationActivity') return refuse(400, 'Unknown type of request.');
    const found = activities(firm).find(({ id }) => id === body.RequestTransId);
    if (!found) return refuse(409, 'This activity is already closed.');
    if (found.owner !== me) return refuse(403, 'Only its owner can decide on this activity.');
    if (path.startsWith('Reject') && !body.RejectionReason) return refuse(400, 'Please enter comment!');
    activities(firm).splice(activities(firm).indexOf(found), 1);
    return true;
  });
}

// The last talk

const templates = ['Exit interview', 'Exit interview for managers'].map((TemplateName, i) => ({
  TemplateId: 41 + i,
  TemplateName,
}));

node.get('separation/GetExitInterviewTemplates', ({ me }) => (isHR(me) ? templates : []));

node.get('separation/GetGlobalAccessEmployerList', ({ firm }) => [{ EmployerID: firm.id, EmployerName: firm.name }]);

node.get('separation/GetAllEmpResignationDetails', ({ firm, me }) =>
  resignations(firm)
    .filter((one) => isHR(me) && isCurrent(one))
    .map((one) => ({ EmployeeId: one.EmployeeId, Name: personOf(firm, one).name })),
);

node.post('separation/AddScheduleInterview', ({ firm, me, body }) => {
  only(me, 'HR', 'Administrator');
  const one = resignationWith(firm, body.ResignationDetailId);
  if (!templates.some(({ TemplateId }) => TemplateId === body.TemplateId)) return refuse(400, 'Template not found.');
  if (one.hasInterview) return refuse(409, 'This interview is already scheduled.');
  one.hasInterview = true;
  return true;
});
