import dayjs from 'dayjs';

import type { Id } from '@/core/types';
import type {
  PendingRRSItem,
  RRSDetailRow,
  RRSDomainDetail,
  RRSNote,
  RRSSkillDetail,
} from '@/features/recruitment/requisitions/types';

import { mayOpen, seal } from '../amounts';
import { addDocument, download, type Document } from '../documents';
import { day, newId, node, only, perFirm, refuse, stamp, type Call } from '../kit';
import { people, type Person } from '../people';
import type { Firm } from '../state';
import { waiting } from '../waiting';
import { isOneOf, listsOf, recruitersOf } from './lists';

type Status = 'Pending' | 'Submitted' | 'Inprocess' | 'Approved' | 'Allocated' | 'Cancelled' | 'Closed' | 'Rejected';

interface SkillRow {
  id: number;
  name: string;
  years: string;
  comments: string;
  /** The id of its level. */
  level: string;
  isRequired: boolean;
  /** Technical, soft (N) or of a domain. */
  type: 'T' | 'N' | 'D';
}

export interface Requisition {
  id: number;
  number: number;
  employerId: number;
  raisedBy: Person;
  on: string;
  status: Status;
  /** What was sent, by the names of its fields. */
  values: Record<string, any>;
  skills: SkillRow[];
  notes: RRSNote[];
  /** Who has approved it. */
  approvedBy: Person[];
  recruiters: number[];
  /** The first of those that were asked for together. */
  parent: number;
}

const isSame = (a: unknown, b: unknown) => String(a) === String(b);

/** The raiser's manager; what HR asks for also goes to the one above. */
function approversOf(firm: Firm, { raisedBy }: Requisition) {
  const above = (person?: Person) => firm.people.filter(({ id }) => id === person?.manager);
  const [manager] = above(raisedBy);
  return manager && raisedBy.role === 'HR' ? [manager, ...above(manager)] : above(raisedBy);
}

const isDeciding = ({ status }: Requisition) => status === 'Submitted' || status === 'Inprocess';
const isTurnOf = (firm: Firm, me: Person, one: Requisition) =>
  isDeciding(one) && approversOf(firm, one)[one.approvedBy.length] === me;

const recruits = ({ role }: Person) => ['HR', 'Administrator', 'RecruitmentAdmin', 'Recruiter'].includes(role);

const mayChange = (me: Person, one: Requisition) =>
  one.raisedBy === me ||
  isSame(one.values.hiringManager, me.id) ||
  (recruits(me) && (me.role !== 'Recruiter' || one.recruiters.includes(me.id)));

const selects = (me: Person, { values }: Requisition) => String(values.approvedBy).split(',').includes(String(me.id));

/** Who else works with a requisition, and so may read it: `worksWith.push((firm, me, requisition) => …)`. */
export const worksWith: ((firm: Firm, me: Person, one: Requisition) => boolean)[] = [];

const mayRead = (firm: Firm, me: Person, one: Requisition) =>
  mayChange(me, one) ||
  selects(me, one) ||
  approversOf(firm, one).includes(me) ||
  worksWith.some((works) => works(firm, me, one));

mayOpen.push((firm, me, cipher) =>
  requisitions(firm).some(
    (one) =>
      [one.values.minCTC, one.values.maxCTC].includes(cipher) &&
      (one.raisedBy === me || recruits(me) || approversOf(firm, one).includes(me)),
  ),
);

const found = (firm: Firm, id: Id) =>
  requisitions(firm).find((one) => isSame(one.id, id)) ?? refuse(404, 'There is no such requisition.');

function readable(firm: Firm, me: Person, id: Id) {
  const one = found(firm, id);
  return mayRead(firm, me, one) ? one : refuse(403, 'You are not allowed to see this requisition.');
}

/** The requisition, when this person may change it and it is still in one of these states. */
function changeable(firm: Firm, me: Person, id: Id, ...states: Status[]) {
  const one = found(firm, id);
  if (!mayChange(me, one)) return refuse(403, 'You are not allowed to change this requisition.');
  return stillIn(one, states);
}

function stillIn(one: Requisition, states: Status[]) {
  const status = one.status === 'Inprocess' ? 'in process' : one.status.toLowerCase();
  return states.includes(one.status) ? one : refuse(409, `This requisition is already ${status}.`);
}

// Reading

const written = (date: string) => (date ? `${date.slice(0, 10)}T00:00:00.000Z` : null);

/** A requisition as the services tell it, in lists and alone. */
export function rowOf(firm: Firm, one: Requisition): RRSDetailRow {
  const { values, skills, recruiters } = one;
  const lists = listsOf(firm, one.employerId);
  const nameOf = (id: Id) => lists.employees.find(({ EmployeeID }) => isSame(EmployeeID, id))?.Name ?? '';
  const recruiterNames = recruitersOf(firm)
    .filter(({ RecruiterId }) => recruiters.includes(RecruiterId))
    .map(({ RecrutierName }) => RecrutierName)
    .join(', ');
  const row = {
    RRSId: one.id,
    RRSNumber: one.number,
    RRSTitle: values.rRSTitle,
    RRSStatus: one.status,
    RRSCreationDate: one.on,
    CreatedByName: one.raisedBy.name,
    EmployerId: one.employerId,
    BusinessUnitid: values.businessUnitid,
    OrganizationUnit: lists.units.find(({ UnitId }) => isSame(UnitId, values.businessUnitid))?.UnitName ?? '',
    ProjectName: values.projectName,
    ClientName: values.clientName,
    EmployeeDesignation: values.designationid,
    Designationid: lists.roles.find(({ Title }) => Title === values.designationid)?.ID ?? 0,
    NoOfPositions: values.noOfPositions,
    HiringReasonID: values.hiringReasonID,
    HiringReasonName:
      lists.reasons.find(({ HiringReasonId }) => isSame(HiringReasonId, values.hiringReasonID))?.HiringReasonName ?? '',
    JobLocation: values.jobLocation,
    JobLocationName:
      lists.places.find(({ JobLocationId }) => isSame(JobLocationId, values.jobLocation))?.JobLocationName ?? '',
    WorkTimingFrom: values.workTimingFrom || null,
    WorkTimingTo: values.workTimingTo || null,
    OnsiteTravel: values.onsiteTravel,
    Technology: values.technology,
    Billingid: values.billingid,
    BillingType: lists.billing.find(({ BillingId }) => isSame(BillingId, values.billingid))?.BillingType ?? '',
    BillingStartDate: written(values.billingStartDate),
    BillingEndDate: written(values.billingEndDate),
    ResourceRequiredFrom: written(values.resourceRequiredFrom),
    ResourceRequiredTo: written(values.resourceRequiredTo),
    MinCTC: values.minCTC,
    MaxCTC: values.maxCTC,
    CTCCurrency: lists.currencies.find(({ CurrencyId }) => isSame(CurrencyId, values.cTCCurrency))?.CurrencyName ?? '',
    L1Reporting: values.l1Reporting,
    L1ReportingName: nameOf(values.l1Reporting),
    L2Reporting: values.l2Reporting,
    L2ReportingName: nameOf(values.l2Reporting),
    MinYrsofExp: values.minYrsofExp,
    MaxYrsOfExp: values.maxYrsOfExp,
    RequiredEducation: values.requiredEducation,
    RequiredEducationName: String(values.requiredEducation)
      .split(',')
      .flatMap((id) => lists.qualifications.filter(({ ID }) => isSame(ID, id)))
      .map(({ QualificationName }) => QualificationName)
      .join(', '),
    Domainexpertise: values.domainSpecificReq,
    Toolexposure: values.toolKnowledgeReq,
    CoreResponsibilities: values.coreResponsibilities,
    HiringMGR: values.hiringManager,
    HiringManagerName: nameOf(values.hiringManager),
    ApprovedBy: values.approvedBy,
    RRSApprovedByName: one.approvedBy.map(({ name }) => name).join(', '),
    EmploymentType: values.employmentType,
    JobDescription: values.jobDescription,
    Recruiters: recruiters.join() || null,
    RecruiterName: recruiterNames,
    RRSassignedToName: recruiterNames,
    ParentRRSId: one.parent,
    RRSApprovedDocPath: values.rRSApprovedDocPath,
    SkillName: skills.map(({ name }) => name).join(', '),
  };
  return row as RRSDetailRow; // the services leave empty what is not given
}

node.get('recruitment/getRRSDetailsById', ({ firm, me, query }) => {
  if (query.rrsId !== '0') {
    const isKnown = requisitions(firm).some(({ id }) => isSame(id, query.rrsId));
    return isKnown ? [rowOf(firm, readable(firm, me, query.rrsId))] : [];
  }
  if (!isOneOf(firm, me, query.employerId)) return refuse(403, 'You do not work for this organisation.');
  return requisitions(firm)
    .filter((one) => isSame(one.employerId, query.employerId) && mayRead(firm, me, one))
    .map((one) => rowOf(firm, one));
});

const counted: [string, (one: Requisition) => boolean][] = [
  ['All', () => true],
  ['Pending', ({ status }) => status === 'Pending'],
  ['In Process', ({ status }) => status === 'Inprocess'],
  ['Allocated', ({ status }) => status === 'Allocated'],
];
node.get('recruitment/getRRSCounts', ({ firm, me }) => {
  const own = requisitions(firm).filter((one) => one.employerId === firm.id && mayRead(firm, me, one));
  return counted.map(([Description, isCounted]) => ({ Description, RrsCount: own.filter(isCounted).length }));
});

const shared = ({ years, comments, level, isRequired }: SkillRow) => ({
  YrsOfExp: Number(years) || 0,
  Description: comments,
  ExpertiseLevel: Number(level) || 0,
  Required: isRequired ? 'Y' : 'N',
});

node.get('recruitment/getRrsSkillDetails', ({ firm, me, query }) =>
  readable(firm, me, query.rrsId)
    .skills.filter(({ type }) => type !== 'D')
    .map((row): RRSSkillDetail => ({
      RRSSkillId: row.id,
      SkillNameText: row.name,
      SkillType: row.type,
      ...shared(row),
    })),
);

node.get('recruitment/getRrsDomainDetails', ({ firm, me, query }) =>
  readable(firm, me, query.rrsId)
    .skills.filter(({ type }) => type === 'D')
    .map((row): RRSDomainDetail => ({
      TrrsDomainDetailsID: row.id,
      DomainNameText: row.name,
      DomainType: row.type,
      ...shared(row),
    })),
);

// Notes

function addNote(one: Requisition, me: Person, Notes: string) {
  const CreatedDate = `${stamp(dayjs())}.000Z`;
  if (Notes) one.notes.push({ NotesID: newId(), Notes, CreatedByName: me.name, CreatedDate });
}

node.get('recruitment/getRrsNotes', ({ firm, me, query }) => readable(firm, me, query.rrsId).notes);

node.post('recruitment/insertRrsNotes', ({ firm, me, body }) => {
  if (!body.notes?.trim()) return refuse(400, 'The note is empty.');
  addNote(readable(firm, me, body.rrsId), me, body.notes);
  return { Message: 'Note added.' };
});

// Raising and changing

const valuesOf = (record: Record<string, any>) =>
  Object.fromEntries(
    Object.entries(record).flatMap(([name, cell]) =>
      cell && typeof cell === 'object' && 'value' in cell ? [[name, cell.value]] : [],
    ),
  );

/** The rows of the two texts. One that names a stored row takes it over, whosever it was. */
function skillsOf(firm: Firm, { rRSSkillDetails = '', rRSSDomainDetails = '' }: Record<string, any>) {
  const rows = `${rRSSkillDetails}|${rRSSDomainDetails}`.split('|').filter(Boolean);
  return rows.flatMap((text): SkillRow[] => {
    const [id, name, years, comments, level, isRequired, type, ...more] = text.split('~');
    if (more.length || !['T', 'N', 'D'].includes(type)) return refuse(400, 'The skills cannot be read.');
    if (!name) return [];
    for (const one of id ? requisitions(firm) : []) one.skills = one.skills.filter((row) => !isSame(row.id, id));
    const row = { name, years, comments, level, isRequired: isRequired === 'Y', type: type as SkillRow['type'] };
    return [{ id: Number(id) || newId(), ...row }];
  });
}

const statuses: Record<string, Status> = { Pending: 'Pending', Submitted: 'Submitted', Update: 'Submitted' };

/** Writes the whole record down, and begins the approval anew if it was handed in. */
function store(firm: Firm, me: Person, one: Requisition, values: Record<string, any>) {
  if (!values.designationid || !values.technology) refuse(400, 'Position title or skill stack is missing.');
  const path = values.rRSApprovedDocPath;
  if (path && !papers(firm).has(path)) refuse(400, 'The document was not found.');
  const status = statuses[values.rRSStatus] ?? refuse(400, 'There is no such status.');
  one.skills = [];
  one.skills = skillsOf(firm, values);
  addNote(one, me, values.notes);
  one.values = { ...values, notes: '' };
  if (one.status === 'Allocated' && status === 'Pending') return; // a corrected text takes it from nobody
  one.approvedBy = [];
  one.recruiters = [];
  one.status = status === 'Submitted' && !approversOf(firm, one).length ? 'Approved' : status;
}

const numberOf = (one: Requisition) => [{ RRSNumber: one.number, RRSID: one.id }];

node.post('recruitment/insertRRS', ({ firm, me, body }) => {
  const values = valuesOf(body);
  const positions = Number(values.noOfPositions);
  if (!recruits(me) && me.role !== 'Manager') return refuse(403, 'You are not allowed to ask for new people.');
  if (!isOneOf(firm, me, values.employerId)) return refuse(403, 'You do not work for this organisation.');
  if (!(positions >= 1 && positions <= 50)) return refuse(400, 'Enter number of positions');
  const parent = newId();
  const last = Math.max(100, ...requisitions(firm).map(({ number }) => number));
  const made = Array.from({ length: positions }, (_, i): Requisition => {
    const one = { ...blank(me), id: i ? newId() : parent, number: last + 1 + i, parent };
    one.employerId = Number(values.employerId);
    store(firm, me, one, { ...values, rRSStatus: 'Pending' });
    return one;
  });
  requisitions(firm).unshift(...made.toReversed());
  return { recordsets: made.map(numberOf) };
});

node.post('recruitment/submitRRS', ({ firm, me, body }) => {
  const values = valuesOf(body);
  const one = changeable(firm, me, values.rRSId, 'Pending', 'Allocated');
  store(firm, me, one, values);
  return { recordsets: [numberOf(one)] };
});

node.post('recruitment/updateRRS', ({ firm, me, body }) => {
  const values = valuesOf(body);
  const isUpdate = values.rRSStatus === 'Update';
  const states: Status[] = isUpdate ? ['Submitted', 'Inprocess', 'Approved'] : ['Pending', 'Allocated'];
  const one = changeable(firm, me, values.rRSId, ...states);
  const others = requisitions(firm).filter(
    (other) => other !== one && other.parent === one.parent && states.includes(other.status),
  );
  store(firm, me, one, values);
  for (const other of values.childUpdate === 'Y' ? others : []) {
    const { rRSApprovedDocPath } = other.values;
    const rRSSkillDetails = String(values.rRSSkillDetails).replace(/(^|\|)\d+~/g, '$1~');
    const rRSSDomainDetails = String(values.rRSSDomainDetails).replace(/(^|\|)\d+~/g, '$1~');
    store(firm, me, other, { ...values, rRSApprovedDocPath, rRSSkillDetails, rRSSDomainDetails, notes: '' });
  }
  return { recordsets: [numberOf(one)] };
});

/** The documents, by the path under which requisitions know them. */
const papers = perFirm(() => new Map<string, Document>());

const pathOf = (id: Id, fileName: string) => `${id}\\${id}_${fileName}`;

/** What else comes the same way, by the kind of document: other areas take it. */
export const uploads: Record<string, (call: Call) => unknown> = {};

node.post('recruitment/uploadFileMobile', (call) => {
  const { firm, me, body } = call;
  const { rrsid, documentType, fileName, imgsource } = body;
  if (uploads[documentType]) return uploads[documentType](call);
  const one = found(firm, rrsid);
  if (!mayChange(me, one)) return refuse(403, 'You are not allowed to change this requisition.');
  if (documentType !== 'RecruitmentManagement' || !imgsource) return refuse(400, 'No file was sent.');
  papers(firm).set(pathOf(one.id, fileName), addDocument(firm, fileName, Buffer.from(imgsource, 'base64'), me.id));
  return { Message: 'File uploaded.' };
});

node.as('node cookie').get('recruitment/download', ({ firm, me, query }) => {
  if (query.documentType !== 'RecruitmentManagement') return refuse(400, 'There is no such document.');
  const one = readable(firm, me, query.rrsId);
  if (!isSame(one.employerId, query.employerId)) return refuse(404, 'This organisation has no such document.');
  return download(papers(firm).get(one.values.rRSApprovedDocPath) ?? refuse(404, 'Document not found.'));
});

// Deciding

const waitingFor = (firm: Firm, me: Person) => requisitions(firm).filter((one) => isTurnOf(firm, me, one));
waiting('Recruitment', 'RRS Pending For approval', (firm, me) => waitingFor(firm, me).length);

node.get('recruitment/getPendingRRSForApproval', ({ firm, me }) => ({
  recordsets: [waitingFor(firm, me).map((one) => rowOf(firm, one) as unknown as PendingRRSItem)],
}));

function decide(path: string, act: (one: Requisition, me: Person, firm: Firm, body: any) => void, Message: string) {
  node.post(`recruitment/${path}`, ({ firm, me, body }) => {
    if (body.requestType !== 'RecruitmentManagement') return refuse(400, 'Unknown type of request.');
    const one = found(firm, body.transId);
    if (!approversOf(firm, one).includes(me)) return refuse(403, 'Only the approver can decide on this requisition.');
    stillIn(one, ['Submitted', 'Inprocess']);
    if (!isTurnOf(firm, me, one)) return refuse(409, 'This requisition waits for somebody else.');
    act(one, me, firm, body);
    return { Message };
  });
}

decide(
  'approveSelectedRRSRequest',
  (one, me, firm) => {
    one.approvedBy.push(me);
    one.status = one.approvedBy.length < approversOf(firm, one).length ? 'Inprocess' : 'Approved';
  },
  'Request approved successfully.',
);
decide(
  'rejectSelectedRRSRequest',
  (one, _me, _firm, { rejectionReason }) => {
    if (!rejectionReason) refuse(400, 'Please enter comment!');
    one.status = 'Rejected';
  },
  'Request rejected successfully.',
);

// Ending them, and handing them to recruiters

/** What was allocated is ended by some of the recruiting roles alone. */
function ended(firm: Firm, me: Person, body: any, states: Status[], type: string, ...barred: Person['role'][]) {
  const { RRSId, comments, RequestType } = valuesOf(body);
  const one = changeable(firm, me, RRSId, ...states);
  if (one.status === 'Allocated' && barred.includes(me.role)) return refuse(403, 'You are not allowed to do this.');
  if (!String(comments).trim()) return refuse(400, 'The reason is missing.');
  return RequestType === type ? one : refuse(400, 'Unknown type of request.');
}

node.post('recruitment/insertRRSCloseReason', ({ firm, me, body }) => {
  const states: Status[] = ['Submitted', 'Inprocess', 'Approved', 'Allocated'];
  ended(firm, me, body, states, 'RRSCANCELLATION', 'Recruiter', 'Manager').status = 'Closed';
  return { Message: 'Requisition closed.' };
});

node.post('recruitment/insertCancellationReason', ({ firm, me, body }) => {
  const isDeletion = valuesOf(body).Isdeleted === 'Y';
  const one = ended(firm, me, body, ['Pending', 'Allocated'], isDeletion ? '' : 'RRSCANCELLATION', 'Recruiter');
  if (isDeletion) requisitions(firm).splice(requisitions(firm).indexOf(one), 1);
  else one.status = 'Cancelled';
  return { Message: isDeletion ? 'Requisition deleted.' : 'Requisition cancelled.' };
});

node.post('recruitment/insertRecruiterAssignDetails', ({ firm, me, body }) => {
  only(me, 'RecruitmentAdmin');
  const { RRSId, RecruiterId, RRsstatus } = valuesOf(body);
  const one = changeable(firm, me, RRSId, 'Inprocess', 'Approved');
  const recruiters = String(RecruiterId).split(',').map(Number);
  const isKnown = (id: number) => recruitersOf(firm).some((row) => row.RecruiterId === id);
  if (RRsstatus !== 'Allocated' || !recruiters.every(isKnown)) return refuse(400, 'There is no such recruiter.');
  one.recruiters = recruiters;
  one.status = 'Allocated';
  return { Message: 'Recruiter assigned.' };
});

waiting('Recruitment', 'RRS Pending For Allocation', (firm, me) =>
  me.role === 'RecruitmentAdmin'
    ? requisitions(firm).filter(({ status, employerId }) => status === 'Approved' && employerId === firm.id).length
    : 0,
);

// What the firm begins with

const blank = (raisedBy: Person): Requisition => ({
  id: 0,
  number: 0,
  employerId: 0,
  raisedBy,
  on: stamp(dayjs()),
  status: 'Pending',
  values: {},
  skills: [],
  notes: [],
  approvedBy: [],
  recruiters: [],
  parent: 0,
});

const skill = (type: SkillRow['type'], name: string, level: number, years: number, comments = ''): SkillRow => ({
  id: newId(),
  name,
  years: String(years),
  comments,
  level: String(level),
  isRequired: type === 'T',
  type,
});

const date = (after: number) => day(after).format('YYYY-MM-DD');
const clock = (hour: number, minute = 0) => dayjs('1990-01-01').hour(hour).minute(minute).toISOString();

/** What a requisition holds beside what is said of it. */
const usual = (by: Person, title: string, technology: string) => ({
  rRSTitle: `${by.unit}_${technology}_${title}`,
  employerId: 0,
  businessUnitid: 1,
  projectName: '',
  clientName: 'Harrow & Pell',
  rRSApprovedDocPath: '',
  designationid: title,
  noOfPositions: 1,
  hiringReasonID: 1,
  jobLocation: 41,
  workTimingFrom: clock(8),
  workTimingTo: clock(16, 30),
  onsiteTravel: 'N',
  technology,
  billingid: 1,
  billingStartDate: date(60),
  billingEndDate: '',
  resourceRequiredFrom: date(60),
  resourceRequiredTo: date(640),
  minCTC: '',
  maxCTC: seal(48000),
  cTCCurrency: 1,
  l1Reporting: by.id,
  l2Reporting: '' as Id,
  minYrsofExp: 2,
  maxYrsOfExp: 6,
  requiredEducation: '',
  domainSpecificReq: '',
  toolKnowledgeReq: '',
  coreResponsibilities: 'Keeps the work of the whole team moving.',
  hiringManager: by.id,
  approvedBy: '',
  employmentType: 1,
  jobDescription: '',
});

export const requisitions = perFirm((firm): Requisition[] => {
  const person = ({ userName }: Person) => firm.people.find((one) => one.userName === userName)!;
  const raise = (
    [number, daysAgo]: [number, number],
    by: Person,
    [title, technology]: [string, string],
    values: Partial<ReturnType<typeof usual>> = {},
    rest: Partial<Requisition> = {},
  ): Requisition => ({
    ...blank(person(by)),
    id: 1000 + number,
    number,
    parent: 1000 + number,
    employerId: firm.id,
    on: stamp(day(-daysAgo).hour(9)),
    values: { ...usual(by, title, technology), ...values },
    skills: [skill('T', technology, 23, 2)],
    ...rest,
  });

  if (firm.customerNumber === '100') {
    const { rosalind, teodor } = people;
    return [
      raise([12, 2], teodor, ['Web Developer', 'JavaScript'], {}, { status: 'Submitted' }),
      raise([11, 20], rosalind, ['Quality Engineer', 'Negotiation Software'], {}, { status: 'Approved' }),
    ];
  }
  if (firm.customerNumber !== '2480') return [];

  const { tobias, priya, jonas, saskia, ilse, noor, maximiliane } = people;
  const paper = pathOf(1214, 'Approval_2026.pdf');
  papers(firm).set(paper, addDocument(firm, 'Approval_2026.pdf'));
  const contracts = {
    rRSTitle: 'Purchasing_Contract Law_Contract Specialist',
    projectName: 'Supplier Onboarding for Nordic Carriers',
    approvedBy: [ilse.id, noor.id, maximiliane.id].join(),
    l2Reporting: jonas.id,
    requiredEducation: '1,2',
    minYrsofExp: 4,
    maxYrsOfExp: 9,
    coreResponsibilities: 'Draws up framework contracts with carriers and follows them until they end.',
    jobDescription:
      '<h3>What you do</h3><p>You negotiate with about forty carriers around the North Sea. You keep their contracts in order.</p>',
  };
  const contractSkills = () => [
    skill('T', 'Contract Law', 24, 5, 'Framework contracts with carriers'),
    skill('N', 'Negotiation', 24, 0),
    skill('D', 'Shipping', 22, 2),
  ];
  const byJonas = { approvedBy: [person(jonas)] };
  const approved: Partial<Requisition> = { status: 'Approved', ...byJonas };
  const allocated: Partial<Requisition> = { status: 'Allocated', ...byJonas, recruiters: [saskia.id] };
  const law: [string, string] = ['Contract Specialist', 'Contract Law'];
  const planner: [string, string] = ['Warehouse Planner', 'Warehouse Systems'];
  const web: [string, string] = ['Web Developer', 'JavaScript'];
  const quality: [string, string] = ['Quality Engineer', 'Negotiation Software'];

  return [
    raise(
      [215, 9],
      tobias,
      law,
      { ...contracts, maxCTC: seal(62000) },
      { ...approved, skills: contractSkills(), parent: 1214 },
    ),
    raise(
      [214, 9],
      tobias,
      law,
      { ...contracts, maxCTC: seal(62000), rRSApprovedDocPath: paper },
      { ...approved, skills: contractSkills() },
    ),
    raise(
      [213, 12],
      tobias,
      planner,
      {
        businessUnitid: 2,
        workTimingFrom: clock(22),
        workTimingTo: clock(6),
        projectName: 'Harbour Warehouse at Night',
      },
      approved,
    ),
    raise(
      [212, 4],
      priya,
      web,
      { businessUnitid: '5' as Id as number },
      { status: 'Inprocess', approvedBy: [person(tobias)] },
    ),
    raise([211, 3], priya, quality, { businessUnitid: 2 }, { status: 'Submitted' }),
    raise([210, 3], tobias, planner, { businessUnitid: 2, noOfPositions: 1 }, { status: 'Submitted' }),
    // Its client, title and skill were typed.
    raise([209, 5], tobias, ['Cork Buyer', 'Cork'], {
      rRSTitle: 'Cork_Cork Buyer',
      clientName: 'Corticeira do Norte',
      businessUnitid: '1' as Id as number,
    }),
    raise([208, 6], priya, web, { businessUnitid: 5 }),
    raise(
      [207, 30],
      tobias,
      planner,
      {
        businessUnitid: 2,
        jobDescription: '<p>You plan what lies where in <b>Depot Nord</b>, and what leaves it next.</p>',
      },
      allocated,
    ),
    raise([206, 34], priya, law, { ...contracts, hiringManager: jonas.id }, { ...allocated, skills: contractSkills() }),
    raise([205, 41], tobias, quality, {}, { ...byJonas, status: 'Cancelled' }),
    raise([204, 55], priya, planner, {}, { ...byJonas, status: 'Closed' }),
    raise([203, 58], tobias, web, {}, { status: 'Rejected' }),
    raise([202, 90], priya, quality, {}, { ...byJonas, status: 'Closed' }),
    // Those of the second house
    raise(
      [31, 8],
      jonas,
      ['Crane Operator', 'Cranes'],
      {
        rRSTitle: 'Yard_Cranes_Crane Operator',
        businessUnitid: 2,
        approvedBy: '2012,2009',
        clientName: 'North Sea Ferries',
        jobDescription: '<p>You lift containers from quay to ship, in all weathers.</p>',
      },
      { status: 'Approved', employerId: 32, skills: [skill('T', 'Cranes', 64, 3)] },
    ),
    raise(
      [30, 15],
      jonas,
      ['Fleet Planner', 'Route Planning'],
      { rRSTitle: 'Fleet_Route Planning_Fleet Planner', clientName: 'North Sea Ferries' },
      { employerId: 32, skills: [skill('T', 'Route Planning', 62, 1)] },
    ),
  ];
});
