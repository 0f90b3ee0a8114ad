import { formatAmountInput } from '@/core/money';
import { failure } from '@/core/sending/result';
import { recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { withValue } from '../../cells';
import { isMissing } from '../../isMissing';
import { plainAmount } from '../../plainAmount';
import { RecruitmentTemplates } from '../../RecruitmentTemplates';
import { GetQualifications } from '../../requisitions/services';
import { GetCurrencies } from '../../services';
import { rightsFor, verdictOf } from '../feedback';
import { loadRejection, rowsOf } from '../loadFeedback';
import { answersFor } from '../questions';
import {
  getAssignedQuestions,
  getCandidateDomainFeedback,
  getCandidateEmpHistory,
  getCandidateInterview,
  getCandidateSkillFeedback,
  getPanelInterviewFeedbackDetails,
  getRatingScaleDetails,
  getTechnicalSkills,
  getWorkFlowDetails,
} from '../services';
import type { CandidateInterview, OpenedInterview, Recommendation, TemplateQuestion } from '../types';
import { recordsOf, type HRAnswers, type HRForm, type HRIds } from './hrForm';
import type { HRRecord } from './hrTemplates';
import { ciphersOf, inputOf, payGroups, type ListName } from './recordFields';
import { sectionsOf, type SectionKey } from './sections';
import {
  decryptAmount,
  getCtcCommentDetails,
  getHrAdditionalInfo,
  getHrSectionList,
  getMiscellaneousDetails,
  getPersonalityTraitsDetails,
} from './services';

export type Lists = Record<ListName, { id: number | string; name: string }[]>;

/** The plain text of a stored amount. What holds no amount is 0; where nothing was stored, there is nothing to read. */
export async function amountOf(cipher: string | null | undefined) {
  if (isMissing(cipher)) return '';
  return formatAmountInput(plainAmount((await decryptAmount(cipher!)).payload)) || '0';
}

/** The record with the amounts that its ciphers stand for. */
async function withAmounts(record: HRRecord, of: 'ctcDetails' | 'recommendationDetails') {
  const ciphers = payGroups.filter((group) => group.record === of).flatMap(ciphersOf);
  const amounts = await Promise.all(ciphers.map((cipher) => amountOf(record[cipher].value)));
  return ciphers.reduce((filled, cipher, i) => withValue(filled, inputOf(cipher), amounts[i]), record);
}

const accepted = ['approved', 'completed'];

/** The four sets of the history that tell of the candidate's interviews, and all that HR has written. */
export async function loadHistory(candidateId: number | string, mappingId: number | string) {
  const { payload } = await getCandidateEmpHistory(0, candidateId, mappingId, true);
  if (!payload?.recordsets) throw failure(0);
  return payload.recordsets.map((set) => recordsIn<Record<string, any>>(set));
}

export const loadComments = async ({ createdBy, employerId, interviewId, candidateId }: HRIds) => {
  const rows = await rowsOf(getCtcCommentDetails(createdBy, employerId, interviewId, candidateId));
  return rows.length ? RecruitmentTemplates.ctcComments(rows, true, createdBy, candidateId, interviewId) : [];
};

export type QuestionSection = keyof HRAnswers;

/** The questions of a template with what is stored for them; none without a template. */
async function loadQuestions(interview: CandidateInterview, section: QuestionSection) {
  const { Interviewid, InterviewPanel, RRSEmployer } = interview;
  const template = {
    personalityTraits: interview.PersonalityTemplateId,
    miscellaneous: interview.MiscellaneousTemplateId,
    panelFeedback: interview.TemplateId,
  }[section];
  if (!(Number(template) > 0)) return { questions: [] as TemplateQuestion[], answers: [] };
  const loadAnswers = async () => {
    if (section === 'panelFeedback') {
      const rows = await rowsOf(getPanelInterviewFeedbackDetails(InterviewPanel, Interviewid));
      return rows.map(({ QuestionnaireId, EnteredText }) => ({ id: QuestionnaireId, answer: EnteredText }));
    }
    const load = section === 'personalityTraits' ? getPersonalityTraitsDetails : getMiscellaneousDetails;
    return (await rowsOf(load(InterviewPanel, Interviewid))).map(({ QuestionID, Answer }) => ({
      id: QuestionID,
      answer: Answer,
    }));
  };
  const [questions, stored] = await Promise.all([
    rowsOf(getAssignedQuestions(template!, RRSEmployer, true)),
    loadAnswers(),
  ]);
  return { questions, answers: answersFor(questions, stored) };
}

type Sets = Awaited<ReturnType<typeof loadHistory>>;

/** What the sections of an HR interview show, with the lists that they need for it and no others. */
export async function loadSections(
  interview: CandidateInterview,
  sets: Sets,
  sections: readonly SectionKey[],
  ids: HRIds,
  readOnly: boolean,
  isCompared = false,
) {
  const { Interviewid, RRSEmployer, RatingScaleId } = interview;
  const has = (section: SectionKey) => sections.includes(section);
  const hasPay = has('ctcDetails');
  const records = recordsOf(sets, readOnly, ids);

  const [info, scale, levels, currencies, skills, ctc, recommendation, comments, personality, miscellaneous, panel] =
    await Promise.all([
      has('additionalInfo') ? rowsOf(getHrAdditionalInfo(Interviewid, RRSEmployer)) : [],
      rowsOf(getRatingScaleDetails(RatingScaleId, RRSEmployer, true)),
      has('educationalDetails') && !readOnly ? rowsOf(GetQualifications(RRSEmployer)) : [],
      hasPay ? rowsOf(GetCurrencies(RRSEmployer, !isCompared)) : [],
      has('hrSoftSkillsDetails') ? rowsOf(getTechnicalSkills(RRSEmployer, true)) : [],
      hasPay ? withAmounts(records.ctcDetails[0], 'ctcDetails') : records.ctcDetails[0],
      hasPay
        ? withAmounts(records.recommendationDetails[0], 'recommendationDetails')
        : records.recommendationDetails[0],
      hasPay ? loadComments(ids) : [],
      loadQuestions(interview, 'personalityTraits'),
      loadQuestions(interview, 'miscellaneous'),
      loadQuestions(interview, 'panelFeedback'),
    ]);

  const lists: Lists = {
    maritalStatuses: RecruitmentTemplates.maritalStatuses(),
    courseNature: RecruitmentTemplates.courseNature(),
    onSiteList: RecruitmentTemplates.onSiteList(),
    passingYears: RecruitmentTemplates.getPassingYears().map(({ year }) => ({ id: year, name: String(year) })),
    qualifications: readOnly
      ? (sets[2] ?? []).map((row) => ({ id: row.EduDegree, name: row['Qualification Name'] }))
      : levels.map(({ ID, QualificationName }) => ({ id: ID, name: QualificationName })),
    softSkills: skills
      .filter(({ TypeID }) => Number(TypeID) === 2)
      .map(({ SkillID, SkillName }) => ({ id: SkillID, name: SkillName })),
    currencies: currencies.map(({ CurrencyId, CurrencyName }) => ({ id: CurrencyId, name: CurrencyName })),
  };
  const stored: HRForm = {
    ...records,
    ctcDetails: [ctc],
    recommendationDetails: [recommendation],
    additionalInfo: RecruitmentTemplates.additionalInfo(info, readOnly, ids.createdBy, Interviewid, RRSEmployer),
    personalityTraits: personality.answers,
    miscellaneous: miscellaneous.answers,
    panelFeedback: panel.answers,
  };
  const questions = {
    personalityTraits: personality.questions,
    miscellaneous: miscellaneous.questions,
    panelFeedback: panel.questions,
  };
  return { stored, lists, scale, comments, questions };
}

export const idsFor = ({ CandidateId, Interviewid, RRSEmployer }: CandidateInterview): HRIds => {
  const { EmployeeID, Employerid } = getUserInfo()!;
  return {
    createdBy: EmployeeID,
    candidateId: CandidateId,
    interviewId: Interviewid,
    employerId: Employerid,
    rrsEmployer: RRSEmployer,
  };
};

/** Some firms have stored the recommendation as HR reads it. */
const otherWords: Record<string, Recommendation | undefined> = { Selected: 'Cleared', 'On Hold': 'OnHold' };

export type LoadedHRFeedback = NonNullable<Awaited<ReturnType<typeof loadHRFeedback>>>;

/** All that the form of an HR interview needs, or nothing of it. Null when there is no such interview. */
export async function loadHRFeedback({ Interviewid, rrsid, CandidateMappingID, mode }: OpenedInterview) {
  const [interview] = await rowsOf(getCandidateInterview(Interviewid, CandidateMappingID, true));
  if (!interview) return null;

  const { CandidateId, RRSEmployer } = interview;
  // Nobody fills in for HR.
  const given = rightsFor(interview, mode, getUserInfo()!);
  const rights = { ...given, isReadOnly: given.isReadOnly || given.isFillIn, isFillIn: false };
  const ids = idsFor(interview);

  const [listed, sets, [workflow], rejection, skillRows, domainRows] = await Promise.all([
    rowsOf(getHrSectionList(CandidateId)),
    loadHistory(CandidateId, CandidateMappingID),
    rowsOf(getWorkFlowDetails(RRSEmployer, 'InterviewFeedback', true)),
    loadRejection(Interviewid),
    rowsOf(getCandidateSkillFeedback(Interviewid, rrsid)),
    rowsOf(getCandidateDomainFeedback(Interviewid, rrsid)),
  ]);
  if (!workflow?.WorkflowId && !rights.isReadOnly) throw failure(0);

  const verdict = verdictOf(interview);
  const sections = sectionsOf(listed, interview);
  const shown = await loadSections(interview, sets, sections, ids, rights.isReadOnly);
  return {
    ...shown,
    interview,
    mappingId: CandidateMappingID,
    rights,
    ids,
    sections,
    verdict: { ...verdict, recommendation: otherWords[verdict.recommendation] ?? verdict.recommendation },
    workflowId: workflow?.WorkflowId,
    rejection,
    isCompared: (sets[0] ?? []).some((row) => accepted.includes(String(row.InterviewStatus).toLowerCase())),
    /** These are stored again as they came: HR does not see them. */
    rated: { skillRows, domainRows, softSkills: shown.stored.hrSoftSkillsDetails },
  };
}
