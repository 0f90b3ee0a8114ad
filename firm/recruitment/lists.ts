/*
 * Answers the recruitment requests that fill the choices of a requisition, and works out which
 * organisations somebody may work in. Most lists go through one path: a request names an
 * organisation, membership is checked, listsOf builds the whole set of lists for it, and a small
 * picker returns one of them. The names are kept as plain text, and ids come from their order, so
 * the same id can mean different things in the two houses. Nothing is stored between requests:
 * each one builds its lists anew from the firm and the constants here.
 */
import type { Id } from '@/core/types';
import type {
  BillingTypeItem,
  BusinessUnitItem,
  CancellationReasonRow,
  ClientItem,
  DomainItem,
  EmploymentTypeItem,
  ExpertiseItem,
  HiringReasonItem,
  JobLocationItem,
  MandatorySkill,
  OrgEmployee,
  PageConfig,
  PageConfigKey,
  QualificationItem,
  RecruiterRow,
  RoleItem,
  SkillItem,
} from '@/features/recruitment/requisitions/types';
import type { CurrencyItem, RecruitmentOrganization } from '@/features/recruitment/types';

import { colleagues } from '../colleagues';
import { node, refuse } from '../kit';
import type { Person } from '../people';
import type { Firm } from '../state';

/** What there is to choose from in requisitions, as lists of names, in an organisation. */
interface Lists {
  clients: string;
  units: string;
  titles: string;
  billing: string;
  reasons: string;
  places: string;
  types: string;
  currencies: string;
  qualifications: string;
  technical: string;
  soft: string;
  domains: string;
  /**
   * Keys of the fields that must be filled in. Keys left out of this list do not appear as
   * required in the page configuration.
   */
  required: PageConfigKey[];
}

/**
 * Ids follow the order of the names, counted from 1, so add new names at the end: putting one in
 * front of Logistics would move it from unit 2 to unit 3, and ids held elsewhere would then point
 * to another unit.
 */
const usual: Lists = {
  clients: 'Harrow & Pell, Brightwater Foods, Kestrel Instruments',
  units: 'Purchasing, Logistics, Operations, Accounts, Human Resources',
  titles: 'Contract Specialist, Warehouse Planner, Quality Engineer, Web Developer',
  billing: 'Internal, Billable, Shared With the Client',
  reasons: 'New position, Replacement, Parental leave',
  places: 'Marenholt House\u201a Aarhaven, Depot Nord\u201a Aarhaven, Porto',
  types: 'Permanent, Fixed Term, Internship',
  currencies: 'EUR, GBP, INR',
  qualifications: 'Degree in Law, Certified Buyer, Apprenticeship in Logistics',
  technical: 'Contract Law, Negotiation Software, JavaScript, Warehouse Systems',
  soft: 'Negotiation, Patience, Languages',
  domains: 'Shipping, Food, Public Tenders',
  required: [
    'ClientName',
    'BUName',
    'HiringManager',
    'ResumeSelector',
    'PositionTitle',
    'NoOfPosition',
    'BillingType',
    'ReasonForHire',
    'JobLocation',
    'EmploymentType',
    'SkillStack',
    'AssessmentAreas',
  ],
};

/** The second house has the same ids for other things, and wants to know other things. */
const logistics: Lists = {
  clients: 'North Sea Ferries, Harrow & Pell',
  units: 'Fleet, Yard, Purchasing',
  titles: 'Crane Operator, Fleet Planner',
  billing: 'Billable, Internal',
  reasons: 'Season, New position',
  places: 'Quay 7, Lock Gate',
  types: 'Shift Work, Permanent, Day Labour',
  currencies: 'GBP, EUR',
  qualifications: 'Crane Licence, Forklift Licence',
  technical: 'Cranes, Route Planning',
  soft: 'Calm, Languages',
  domains: 'Containers, Ferries',
  required: ['BUName', 'ProjectName', 'PositionTitle', 'NoOfPosition', 'ReasonForHire', 'SkillStack', 'ShiftTime'],
};

/**
 * Ids are compared as text throughout, since those from a query arrive as strings, so 32 and '32'
 * are the same house.
 */
const secondHouse = 32;

/** Where somebody may work: whoever works for all of Marenholt has its second house too. */
export const organisationsOf = (firm: Firm, me: Person): RecruitmentOrganization[] => [
  ...(firm.customerNumber === '2480' && me.role === 'Administrator'
    ? [{ Employerid: secondHouse, EmployerName: 'Marenholt Logistics' }]
    : []),
  { Employerid: firm.id, EmployerName: firm.name },
];

/**
 * A missing id becomes the text 'undefined' and matches no organisation, so the answer is false
 * rather than an error.
 */
export const isOneOf = (firm: Firm, me: Person, employerId: Id) =>
  organisationsOf(firm, me).some(({ Employerid }) => String(Employerid) === String(employerId));

const rows = <Row>(names: string, make: (name: string, id: number) => Row) =>
  (names ? names.split(', ') : []).map((name, i) => make(name.replace('\u201a', ','), i + 1));

/** In the second house, people who cannot sign in have the ids that others of Marenholt's have. */
function employeesOf(firm: Firm, employerId: Id): OrgEmployee[] {
  const others = firm.customerNumber === '2480' ? colleagues : [];
  if (String(employerId) === String(secondHouse)) {
    // Administrators keep their own id in both houses.
    const jonas = firm.people.filter(({ role }) => role === 'Administrator');
    return [
      ...jonas.map(({ id, name }) => ({ EmployeeID: id, Name: name })),
      ...others.slice(0, 12).map(({ EmpName }, i) => ({ EmployeeID: 2012 - i, Name: EmpName })),
    ];
  }
  // Sorting happens on a new array, so the order of firm.people is left alone.
  return [
    ...firm.people.map(({ id, name }) => ({ EmployeeID: id, Name: name })),
    ...others.map(({ Employeeid, EmpName }) => ({ EmployeeID: Number(Employeeid), Name: EmpName })),
  ].sort((a, b) => a.Name.localeCompare(b.Name));
}

/**
 * Call this only once the module has loaded: it uses expertise, a const that is set further down.
 * The handlers keep to that, as they run it per request.
 */
export function listsOf(firm: Firm, employerId: Id) {
  const names = String(employerId) === String(secondHouse) ? logistics : usual;
  // Technical skills start at 101 and soft ones at 201, so both can stand in one list. In the
  // first house Contract Law is 101 and Negotiation is 201. More than 100 technical names would
  // run into the soft ids.
  const skill =
    (TypeID: 1 | 2) =>
    (SkillName: string, i: number): SkillItem => ({
      SkillID: TypeID * 100 + i,
      SkillName,
      Keywords: SkillName,
      TypeID,
      TypeName: TypeID === 1 ? 'Technical' : 'Non-Technical',
    });
  return {
    clients: rows(names.clients, (TRRClientName, TRRSClientid): ClientItem => ({ TRRSClientid, TRRClientName })),
    units: rows(names.units, (UnitName, UnitId): BusinessUnitItem => ({ UnitId, UnitName })),
    employees: employeesOf(firm, employerId),
    roles: rows(names.titles, (Title, ID): RoleItem => ({ ID, Title })),
    billing: rows(names.billing, (BillingType, BillingId): BillingTypeItem => ({
      BillingId,
      BillingType,
      Isbillable: BillingType !== 'Internal',
    })),
    reasons: rows(names.reasons, (HiringReasonName, HiringReasonId): HiringReasonItem => ({
      HiringReasonId,
      HiringReasonName,
    })),
    places: rows(names.places, (JobLocationName, i): JobLocationItem => ({ JobLocationId: 40 + i, JobLocationName })),
    types: rows(names.types, (EmploymentType, EmploymentTypeID): EmploymentTypeItem => ({
      EmploymentTypeID,
      EmploymentType,
    })),
    currencies: rows(names.currencies, (CurrencyName, CurrencyId): CurrencyItem => ({ CurrencyId, CurrencyName })),
    qualifications: rows(names.qualifications, (QualificationName, ID): QualificationItem => ({
      ID,
      QualificationName,
    })),
    skills: [...rows(names.technical, skill(1)), ...rows(names.soft, skill(2))],
    // VLM knows none.
    domains: rows(firm.customerNumber === '100' ? '' : names.domains, (DomainName, Domainid): DomainItem => ({
      Domainid,
      DomainName,
      DomainDescription: '',
      IsActive: true,
    })),
    expertise: expertise(String(employerId) === String(secondHouse) ? 60 : 20),
    required: names.required,
  };
}

/** There are six, although forms have room for five. */
const expertise = (before: number) =>
  ['Beginner', 'Basic', 'Good', 'Very Good', 'Expert', 'Teacher'].map((ExpertiseLevel, i): ExpertiseItem => ({
    ExpertiseId: before + i + 1,
    Position: i + 1,
    ExpertiseLevel,
  }));

/** Who wants to see a list has to belong to the organisation. */
function lists<Row>(path: string, find: (lists: ReturnType<typeof listsOf>) => Row[]) {
  // The id may come under any of three spellings, and the first one present counts. Membership is
  // checked before the lists are built.
  node.get(`recruitment/${path}`, ({ firm, me, query }) => {
    const employerId = query.employerid ?? query.employerId ?? query.organizationId;
    if (!isOneOf(firm, me, employerId)) return refuse(403, 'You do not work for this organisation.');
    return find(listsOf(firm, employerId));
  });
}

lists('getRRSClientMaster', ({ clients }) => clients);
lists('getBusinessUnits', ({ units }) => units);
lists('getOrganizationEmployees', ({ employees }) => employees);
lists('getRoles', ({ roles }) => roles);
lists('getBillingTypes', ({ billing }) => billing);
lists('getHiringReasons', ({ reasons }) => reasons);
lists('getJobLocations', ({ places }) => places);
lists('getEmploymentTypes', ({ types }) => types);
lists('getCurrancies', ({ currencies }) => currencies);
lists('getQualifications', ({ qualifications }) => qualifications);
// Soft skills come along too; TypeID tells the two kinds apart.
lists('getTechnicalSkills', ({ skills }) => skills);
lists('getDomains', ({ domains }) => domains);
lists('getExpertiseLevel', (all) => all.expertise);
// The answer is a single row holding the configuration as JSON text, so the receiver has to parse
// it. DateOfHire is spread in last and therefore stays optional even if it were listed as
// required.
lists('getPageConfig', ({ required }) => {
  const config: PageConfig = Object.fromEntries(required.map((key) => [key, { required: true }]));
  return [{ ConfigValue: JSON.stringify({ ...config, DateOfHire: { required: false } }) }];
});

/** What a title asks for, by its name. */
const mandatory: Record<string, string[]> = { 'Contract Specialist': ['Contract Law', 'Negotiation'] };

// Goes from role id to title to skill names, which must match exactly: role 1 in the first house
// gives 101 as 'T' and 201 as 'N', but not Negotiation Software. An unknown role, or a title
// without an entry, gives an empty list.
node.get('recruitment/getMandatorySkills', ({ firm, query }): MandatorySkill[] => {
  const { roles, skills } = listsOf(firm, query.employerId);
  const title = roles.find(({ ID }) => String(ID) === query.roleId)?.Title ?? '';
  return skills
    .filter(({ SkillName }) => mandatory[title]?.includes(SkillName))
    .map(({ SkillID, TypeID }) => ({ SkillID, TypeValue: TypeID === 1 ? 'T' : 'N' }));
});

node.get('recruitment/getOrganizationList', ({ firm, me }) => organisationsOf(firm, me));

/**
 * The order sets the ids, from 81 on: ScheduleInterview is at place 4 and gets 85. Append new
 * names instead of inserting them.
 */
const workflows = [
  'RecruitmentManagement',
  'RRSCANCELLATION',
  'RRSALLOCATION',
  'RRSCANDIDATEREFERRAL',
  'ScheduleInterview',
  'InterviewFeedback',
  'InitiateHiring',
];
node.get('recruitment/getWorkFlowDetails', ({ query }) => {
  const place = workflows.indexOf(query.pageTitle);
  return place < 0 ? [] : [{ WorkflowId: 81 + place }];
});

node.get('recruitment/getCancellationReason', (): CancellationReasonRow[] =>
  ['The budget was cut', 'The position is filled', 'The project has ended'].map((CancelledReason, i) => ({
    CancelledReasonId: i + 1,
    CancelledReason,
  })),
);

/** Some recruiters have nothing to do with the app. */
export const recruitersOf = (firm: Firm): RecruiterRow[] => [
  ...firm.people
    .filter(({ role }) => role === 'Recruiter')
    .map(({ id, name }) => ({ RecruiterId: id, RecrutierName: name })),
  ...(firm.customerNumber === '2480' ? colleagues : [])
    .filter(({ EmployeeDesignation }) => EmployeeDesignation === 'Recruiter')
    .slice(0, 3)
    .map(({ Employeeid, EmpName }) => ({ RecruiterId: Number(Employeeid), RecrutierName: EmpName })),
];
node.get('recruitment/getRecruitersList', ({ firm }) => recruitersOf(firm));
