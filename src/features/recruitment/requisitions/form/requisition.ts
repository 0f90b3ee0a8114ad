import type { PickedFile } from '@/controls/documents/attachments';
import { formatDate, readDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import type { Id, UserInfo } from '@/core/types';

import { cell } from '../../cells';
import { noAmount, RecruitmentTemplates, type PickerItem, type RRSRequest } from '../../RecruitmentTemplates';
import type { CurrencyItem, FormCell } from '../../types';
import { asCopies, blankRows, skillTexts, withBlanks, type AssessmentRows, type DemandedSkill } from '../skillRows';
import type { BusinessUnitItem, RRSDetailRow } from '../types';
import type { FormLists } from './load';

/** Anew, an edited one, a change of one that approvers have seen, a copy. */
export type Mode = '' | 'eu' | 'seu' | 'c';

type Cells = { [K in keyof RRSRequest as RRSRequest[K] extends FormCell ? K : never]: RRSRequest[K] };
type Values = { [K in keyof Cells]: Cells[K]['value'] };

/** What stands in the form: the record's values, and what goes out in other ways. */
export interface Requisition extends Values {
  skills: AssessmentRows;
  /** What a position title that was chosen here demands; without the title, its skills have not come. */
  demanded?: { title?: string; skills: DemandedSkill[] };
  uploadedFile: PickedFile | null;
}

const valuesOf = (record: RRSRequest) =>
  Object.fromEntries(
    Object.entries(record).flatMap(([name, part]) =>
      part && typeof part === 'object' && 'value' in part ? [[name, part.value]] : [],
    ),
  ) as unknown as Values;

export const newRequisition = (user: UserInfo, employerId: Id): Requisition => ({
  ...valuesOf(RecruitmentTemplates.defaultObject()),
  employerId,
  rRSCreatedBy: user.EmployeeID,
  hiringManager: user.EmployeeID,
  skills: blankRows(),
  uploadedFile: null,
});

const timeOf = (moment: string | null | undefined) => formatDate(moment, 'hh:mm A', 'device');

interface Loaded {
  skills: AssessmentRows;
  currencies: CurrencyItem[];
  /** Its budget in plain digits, as far as that can be read. */
  minCTCInput: string;
  maxCTCInput: string;
}

/** A stored requisition in the form. */
export function requisitionOf(
  row: RRSDetailRow,
  { skills, currencies, minCTCInput, maxCTCInput }: Loaded,
  mode: Mode,
  user: UserInfo,
): Requisition {
  const isCopy = mode === 'c';
  const currency = currencies.find(({ CurrencyName }) => CurrencyName === row.CTCCurrency);
  const stored: { [K in keyof Values]?: Values[K] | null } = {
    rRSTitle: row.RRSTitle,
    employerId: row.EmployerId,
    businessUnitid: row.BusinessUnitid,
    projectName: row.ProjectName,
    clientName: row.ClientName,
    rRSApprovedDocPath: row.RRSApprovedDocPath,
    designationid: row.EmployeeDesignation,
    noOfPositions: row.NoOfPositions,
    hiringReasonID: row.HiringReasonID,
    jobLocation: row.JobLocation,
    workTimingFrom: row.WorkTimingFrom,
    workTimingTo: row.WorkTimingTo,
    startTime: timeOf(row.WorkTimingFrom),
    endTime: timeOf(row.WorkTimingTo),
    onsiteTravel: row.OnsiteTravel === 'Y' ? 'Y' : 'N',
    technology: row.Technology,
    billingid: row.Billingid,
    billingStartDate: row.BillingStartDate,
    billingEndDate: row.BillingEndDate,
    resourceRequiredFrom: row.ResourceRequiredFrom,
    resourceRequiredTo: row.ResourceRequiredTo,
    minCTC: row.MinCTC,
    maxCTC: row.MaxCTC,
    cTCCurrency: currency?.CurrencyId ?? 0,
    l1Reporting: row.L1Reporting,
    l2Reporting: row.L2Reporting,
    rRSStatus: row.RRSStatus,
    minYrsofExp: row.MinYrsofExp,
    maxYrsOfExp: row.MaxYrsOfExp,
    requiredEducation: row.RequiredEducation,
    domainSpecificReq: row.Domainexpertise,
    toolKnowledgeReq: row.Toolexposure,
    coreResponsibilities: row.CoreResponsibilities,
    hiringManager: row.HiringMGR ?? '', // not whoever changes it
    approvedBy: row.ApprovedBy,
    rRSId: row.RRSId,
    rRSNumber: row.RRSNumber,
    employmentType: row.EmploymentType,
    jobDescription: row.JobDescription,
    rrsRecruiters: row.Recruiters,
    rrsAllocationWfId: 0,
    parentRRSId: row.ParentRRSId,
    minCTCInput,
    maxCTCInput,
  };
  const given = Object.fromEntries(Object.entries(stored).filter(([, value]) => value !== null && value !== undefined));
  return {
    ...newRequisition(user, row.EmployerId),
    ...given,
    ...(isCopy && { rRSTitle: '', rRSNumber: '', rRSId: '' }),
    skills: withBlanks(isCopy ? asCopies(skills) : skills),
  };
}

// What can be changed

const lockedInUpdate = new Set<keyof Requisition>([
  'businessUnitid',
  'projectName',
  'clientName',
  'designationid',
  'noOfPositions',
  'hiringReasonID',
  'jobLocation',
  'workTimingFrom',
  'workTimingTo',
  'startTime',
  'endTime',
  'onsiteTravel',
  'billingid',
  'billingStartDate',
  'billingEndDate',
  'resourceRequiredFrom',
  'resourceRequiredTo',
  'approvedBy',
  'maxCTCInput',
]);

/** A requisition stays with its organisation; what approvers have agreed to stays as it is. */
export const isLocked = (mode: Mode, field: keyof Requisition) =>
  field === 'employerId' ? mode !== '' : mode === 'seu' && lockedInUpdate.has(field);

// What is sent

interface Press {
  mode: Mode;
  rRSStatus: 'Pending' | 'Submitted' | 'Update';
  workflowid: Id;
  lists: Pick<FormLists, 'units' | 'employees' | 'qualifications' | 'currencies'>;
  /** The cipher of the budget, if the form holds one. */
  maxCTC?: string;
  /** Whether the others of the same request are changed too. */
  childUpdate?: 'Y' | 'N';
}

/** "Payments_SQL_Analyst": the business unit, the skills and the position title. */
function titleOf({ businessUnitid, technology, designationid }: Requisition, units: readonly BusinessUnitItem[]) {
  const unit = units.find(({ UnitId }) => sameId(UnitId, businessUnitid));
  return [...(unit ? [unit.UnitName] : []), technology, designationid].join('_');
}

/** The service keeps the time of day, of whatever day. */
const momentOf = (time: string, day: string) => {
  const read = readDate(`${day} ${time}`, 'device', 'YYYY-MM-DD hh:mm A');
  return time && read.isValid() ? read.toISOString() : '';
};

/** The cipher that goes out: that of the amount, else the one that is stored, unless the user has taken the amount away. */
const cipherOf = (form: Requisition, given: Requisition, cipher?: string) =>
  cipher ?? (given.maxCTCInput && !form.maxCTCInput ? noAmount : form.maxCTC);

const known = (cipher: string) => (cipher === noAmount ? '' : cipher);

/** What was picked from a list, which goes out beside its ids. */
const pickedFrom = <Row>(rows: readonly Row[], ids: string, id: keyof Row, name: keyof Row): PickerItem[] =>
  String(ids)
    .split(',')
    .flatMap((one) => rows.filter((row) => sameId(row[id] as Id, one.trim())))
    .map((row) => ({ label: String(row[name]), value: row[id] as Id, isDisabled: false, isFixed: false }));

/** The record as it is stored; `given` is what stood in the form at first. */
export function recordOf(form: Requisition, given: Requisition, press: Press): RRSRequest {
  const { mode, lists, workflowid, rRSStatus, childUpdate = 'N' } = press;
  const { skills, demanded, uploadedFile, ...values } = form;
  const { skill, domain } = skillTexts(skills, mode === '' || mode === 'c');
  const day = rRSStatus === 'Pending' ? '1970-01-01' : '1990-01-01';
  const maxCTC = cipherOf(form, given, press.maxCTC);
  const sent: Values = {
    ...values,
    rRSTitle: titleOf(form, lists.units),
    workTimingFrom: momentOf(form.startTime, day),
    workTimingTo: momentOf(form.endTime, day),
    maxCTC,
    rRSSkillDetails: skill,
    rRSSDomainDetails: domain,
    workflowid,
    rRSStatus,
    childUpdate,
    rrsAllocationWfId: 0,
  };
  const record = Object.fromEntries(
    Object.entries(sent).map(([name, value]) => [name, cell(value, isLocked(mode, name as keyof Requisition))]),
  );
  return {
    ...RecruitmentTemplates.defaultObject(),
    ...record,
    selectedApproverList: pickedFrom(lists.employees, form.approvedBy, 'EmployeeID', 'Name'),
    selectedEducations: pickedFrom(lists.qualifications, form.requiredEducation, 'ID', 'QualificationName'),
    encryptedMinCTC: known(form.minCTC),
    encryptedMaxCTC: known(maxCTC),
    currency: lists.currencies.find(({ CurrencyId }) => sameId(CurrencyId, form.cTCCurrency))?.CurrencyName ?? '',
    rrsId: form.rRSId,
    showUpload: !uploadedFile,
  };
}
