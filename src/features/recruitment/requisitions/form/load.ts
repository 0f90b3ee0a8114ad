import { log } from '@/core/log';
import { accepted } from '@/core/sending/accepted';
import { failure } from '@/core/sending/result';
import type { Id, ServiceResult, UserInfo } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { noAmount } from '../../RecruitmentTemplates';
import {
  GetAllOrganization,
  GetBillingType,
  GetBusinessUnit,
  GetClientMaster,
  GetCurrencies,
  GetDecrypt,
  GetDomains,
  GetEmploymentTypes,
  GetExpertise,
  GetHiringReason,
  GetJobLocation,
  GetOrgEmployees,
  GetPageConfig,
  GetPositionTitle,
  GetQualifications,
  GetRRSDetailsById,
  GetRRSDomainDetails,
  GetRRSSkillDetails,
  GetTechnicalSkills,
  GetWorkflowDetails,
} from '../services';
import { bindRows, mapExpertise, skillOptions } from '../skillRows';
import type { PageConfig, RRSDetailRow } from '../types';
import { newRequisition, requisitionOf, type Mode, type Requisition } from './requisition';

/** Anything but a list is no answer: the form would show blanks in its place. */
async function rows<Row>(answer: Promise<ServiceResult<Row[]>>) {
  const result = await accepted(answer);
  if (result.payload && !Array.isArray(result.payload)) throw failure(200);
  return recordsIn(result.payload);
}

/** What an organisation offers for the skills of a requisition. */
export async function loadSkillLists(employerId: Id) {
  const skills = await rows(GetTechnicalSkills(employerId));
  const domains = await rows(GetDomains(employerId));
  const levels = mapExpertise(await rows(GetExpertise(employerId)));
  return { skills, levels, options: skillOptions(skills, domains) };
}
export type SkillLists = Awaited<ReturnType<typeof loadSkillLists>>;

/** Which fields are required; where nobody can tell, none is. */
async function loadConfig(employerId: Id): Promise<PageConfig> {
  try {
    const [config] = await rows(GetPageConfig(employerId));
    return Object(JSON.parse(config.ConfigValue));
  } catch (error) {
    log('The fields that are required are not known', error);
    return {};
  }
}

/** Everything that there is to choose from; the form cannot do without any of it. */
async function loadLists(employerId: Id) {
  return {
    organisations: await rows(GetAllOrganization()),
    config: await loadConfig(employerId),
    employees: await rows(GetOrgEmployees(employerId)),
    clients: await rows(GetClientMaster(employerId)),
    roles: await rows(GetPositionTitle(employerId)),
    places: await rows(GetJobLocation(employerId)),
    billing: await rows(GetBillingType(employerId)),
    reasons: await rows(GetHiringReason(employerId)),
    qualifications: await rows(GetQualifications(employerId)),
    units: await rows(GetBusinessUnit(employerId)),
    currencies: await rows(GetCurrencies(employerId)),
    types: await rows(GetEmploymentTypes(employerId)),
    workflowId: await loadWorkflow(employerId),
  };
}
export type FormLists = Awaited<ReturnType<typeof loadLists>>;

async function loadWorkflow(employerId: Id) {
  const [workflow] = await rows(GetWorkflowDetails(employerId, 'RecruitmentManagement'));
  if (!workflow) throw failure(200, { Message: 'This organisation has no approval of requisitions.' });
  return workflow.WorkflowId;
}

/** A budget that cannot be read stays as it is stored. */
const amountOf = async (cipher: string | undefined) => {
  if (!cipher || cipher === noAmount) return '';
  const answer = await GetDecrypt(cipher).catch((error) => log('The budget cannot be read', error));
  return typeof answer?.payload === 'string' || typeof answer?.payload === 'number' ? String(answer.payload) : '';
};

/** What a form begins with. */
export interface Start {
  given: Requisition;
  lists: FormLists;
  skillLists: SkillLists;
  /** The stored requisition. */
  row?: RRSDetailRow;
}

/** Loads a requisition and then what its own organisation offers, or the latter alone for a new one. */
export async function loadForm(user: UserInfo, mode: Mode, rrsId: Id | undefined, employerId: Id): Promise<Start> {
  if (!mode) {
    const [lists, skillLists] = await Promise.all([loadLists(employerId), loadSkillLists(employerId)]);
    return { given: newRequisition(user, employerId), lists, skillLists };
  }
  const [row] = await rows(GetRRSDetailsById(rrsId!));
  if (!row) throw failure(200, { Message: 'No Data found' });
  const [lists, [skillLists, skills]] = await Promise.all([loadLists(row.EmployerId), loadSkills(row)]);
  const minCTCInput = await amountOf(row.MinCTC);
  const maxCTCInput = await amountOf(row.MaxCTC);
  return {
    given: requisitionOf(row, { skills, currencies: lists.currencies, minCTCInput, maxCTCInput }, mode, user),
    lists,
    skillLists,
    row,
  };
}

async function loadSkills({ RRSId, EmployerId }: RRSDetailRow) {
  const lists = await loadSkillLists(EmployerId);
  const skills = await rows(GetRRSSkillDetails(RRSId));
  return [lists, bindRows(skills, await rows(GetRRSDomainDetails(RRSId)), lists.levels)] as const;
}
