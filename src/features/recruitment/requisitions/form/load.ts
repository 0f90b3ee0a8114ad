import { log } from '@/core/log';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { failure } from '@/core/sending/result';
import type { Id, ServiceResult, UserInfo } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { plainAmount } from '../../plainAmount';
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

/** Waits for what was asked for side by side. */
async function all<Answers extends object>(asked: { [Name in keyof Answers]: Promise<Answers[Name]> }) {
  const names = Object.keys(asked) as (keyof Answers)[];
  const answers = await Promise.all(names.map((name) => asked[name]));
  return Object.fromEntries(names.map((name, i) => [name, answers[i]])) as Answers;
}

/** What an organisation offers for the skills of a requisition. */
export async function loadSkillLists(employerId: Id) {
  const { skills, domains, levels } = await all({
    skills: rows(GetTechnicalSkills(employerId)),
    domains: rows(GetDomains(employerId)),
    levels: rows(GetExpertise(employerId)),
  });
  return { skills, levels: mapExpertise(levels), options: skillOptions(skills, domains) };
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
const loadLists = (employerId: Id) =>
  all({
    organisations: rows(GetAllOrganization()),
    config: loadConfig(employerId),
    employees: rows(GetOrgEmployees(employerId)),
    clients: rows(GetClientMaster(employerId)),
    roles: rows(GetPositionTitle(employerId)),
    places: rows(GetJobLocation(employerId)),
    billing: rows(GetBillingType(employerId)),
    reasons: rows(GetHiringReason(employerId)),
    qualifications: rows(GetQualifications(employerId)),
    units: rows(GetBusinessUnit(employerId)),
    currencies: rows(GetCurrencies(employerId)),
    types: rows(GetEmploymentTypes(employerId)),
    workflowId: loadWorkflow(employerId),
  });
export type FormLists = Awaited<ReturnType<typeof loadLists>>;

async function loadWorkflow(employerId: Id) {
  const [workflow] = await rows(GetWorkflowDetails(employerId, 'RecruitmentManagement'));
  if (!workflow) throw failure(200, { Message: 'This organisation has no approval of requisitions.' });
  return workflow.WorkflowId;
}

/** A budget that cannot be read stays as it is stored. */
const amountOf = async (cipher: string | undefined) => {
  if (!cipher || cipher === noAmount) return '';
  try {
    return plainAmount((await GetDecrypt(cipher)).payload);
  } catch (error) {
    log('The budget cannot be read', error);
    return '';
  }
};

/** What a form begins with. */
export interface Start {
  given: Requisition;
  lists: FormLists;
  skillLists: SkillLists;
  /** The stored requisition. */
  row?: RRSDetailRow;
}

/** Loads what an organisation offers and, unless it is for a new one, the requisition. */
export async function loadForm(user: UserInfo, mode: Mode, rrsId: Id | undefined, employerId: Id): Promise<Start> {
  const offered = { lists: loadLists(employerId), skillLists: loadSkillLists(employerId) };
  if (!mode) return { given: newRequisition(user, employerId), ...(await all(offered)) };
  const { lists, skillLists, ...stored } = await all({
    ...offered,
    found: rows(GetRRSDetailsById(rrsId!)),
    skills: rows(GetRRSSkillDetails(rrsId!)),
    domains: rows(GetRRSDomainDetails(rrsId!)),
  });
  const [row] = stored.found;
  if (!row) throw failure(200, { Message: 'No Data found' });
  if (row.EmployerId && !sameId(row.EmployerId, employerId)) return loadForm(user, mode, rrsId, row.EmployerId);
  const [minCTCInput, maxCTCInput] = await Promise.all([row.MinCTC, row.MaxCTC].map(amountOf));
  const skills = bindRows(stored.skills, stored.domains, skillLists.levels);
  return {
    given: requisitionOf(row, { skills, currencies: lists.currencies, minCTCInput, maxCTCInput }, mode, user),
    lists,
    skillLists,
    row,
  };
}
