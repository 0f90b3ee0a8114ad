import dayjs from 'dayjs';

import { mayOpen } from '../amounts';
import { newId, node, perFirm, refuse, stamp } from '../kit';
import type { Person } from '../people';
import type { Firm } from '../state';
import type { Application } from './candidates';
import { keepFile, type RecruitmentFile } from './files';
import { hrRecordsOf } from './hrRecords';
import { historyOf, interviews, readable, writable, type Interview } from './interviews';
import { listsOf } from './lists';
import { mayReadInterviews, mayReadPay } from './readers';

type Row = Record<string, any>;

/** Which sections the firm wants for a candidate. */
const allSections = [
  'Personal & Family Details',
  'Educational Details',
  'Employment Details',
  'CTC & Fitment',
  'Job Fitment',
  'Soft Skills / Competencies',
  'Fitment & Recommendations',
];
const sectionsFor = (candidateId: string) =>
  candidateId === '505' ? ['Personal & Family Details', 'Employment Details'] : allSections;

node.get('recruitment/getHrSectionDetails', ({ query }) =>
  sectionsFor(query.candidateId).map((SectionName) => ({ SectionName })),
);

/** What HR has written about somebody, in the order in which a history tells it. */
const kinds = [
  'insertHREmploymentDetails',
  'insertHREducationDetails',
  'insertHRPersonalDetails',
  'insertHRSkillDetails',
  'insertHROtherDetails',
  'insertHRCTCDetails',
  'insertHRRecommendationDetails',
] as const;
type Kind = (typeof kinds)[number];

const stored = perFirm((firm): Map<Application, Partial<Record<Kind, Row[]>>> => hrRecordsOf(firm));
/** This one names no interview. */
const matrices = perFirm(() => new Map<number, Row>());

const setsOf = (firm: Firm, application: Application) =>
  kinds.map((kind) => stored(firm).get(application)?.[kind] ?? []);

/** What HR has agreed with the candidate, and what it recommends; nothing before both are written down. */
export function payOf(firm: Firm, application: Application) {
  const [pay, recommendation] = setsOf(firm, application).slice(5).flat();
  return recommendation && { pay, recommendation };
}

mayOpen.push((firm, me, cipher) =>
  [...stored(firm).keys()].some(
    (application) =>
      mayReadPay(firm, me, application) &&
      setsOf(firm, application)
        .slice(5)
        .flat()
        .some((row) => Object.values(row).includes(cipher)),
  ),
);

/** An education is also told by the name of its level, under a name with a blank. */
function withLevel(firm: Firm, { requisition }: Application, row: Row): Row {
  if (!('EduDegree' in row)) return row;
  const { qualifications } = listsOf(firm, requisition.employerId);
  const level = qualifications.find(({ ID }) => String(ID) === String(row.EduDegree));
  return { ...row, 'Qualification Name': level?.QualificationName ?? '' };
}

node.get('recruitment/getCandidateEmpHistory', ({ firm, me, query }) => {
  const application = interviews(firm).find((one) => String(one.application.id) === query.mappingId)?.application;
  if (!application || !mayReadInterviews(firm, me, application)) {
    return refuse(403, 'You are not allowed to see this candidate.');
  }
  const sets = setsOf(firm, application);
  const matrix = matrices(firm).get(application.candidate.id);
  const isPayHidden = !mayReadPay(firm, me, application);
  return {
    recordsets: [
      historyOf(firm, application),
      ...sets.slice(0, 5).map((rows) => rows.map((row) => withLevel(firm, application, row))),
      ...(isPayHidden ? [[], []] : sets.slice(5)),
      matrix ? [matrix] : [],
    ],
  };
});

/** Whose interview it is that somebody writes about; only who holds it may. */
function written(firm: Firm, me: Person, interviewId: unknown): Interview {
  const one = writable(firm, me, interviewId);
  return one.type === 'HR' && one.panel === me ? one : refuse(403, 'Only who holds this interview can write about it.');
}

/** The firm's own names begin with a capital; these few are others. */
const names: Record<string, string> = {
  eucationDetailId: 'EducationDetailId',
  empGapReason: 'empGapReason',
  competencyName: 'competencyName',
  recommendedFixCTC: 'recommendedFixCTC',
  recommendedVariableCTC: 'recommendedVariableCTC',
  startTimeIns: 'StartTime',
  endTimeIns: 'EndTime',
};
const unknown = ['startTime', 'endTime', 'createdBy', 'candidateid', 'hrInterviewId', 'qualificationName'];

const rowOf = (record: Row): Row =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([member]) => !unknown.includes(member) && !member.endsWith('Input'))
      .map(([member, { value }]) => [names[member] ?? member[0].toUpperCase() + member.slice(1), value]),
  );

const idOf: Record<Kind, string> = {
  insertHREmploymentDetails: 'EmployerDetailId',
  insertHREducationDetails: 'EducationDetailId',
  insertHRPersonalDetails: 'PersonalDetailId',
  insertHRSkillDetails: 'SkillDetailId',
  insertHROtherDetails: 'JobFitId',
  insertHRCTCDetails: 'CTCDetailId',
  insertHRRecommendationDetails: 'RecommendationId',
};

for (const kind of kinds) {
  node.post(`recruitment/${kind}`, ({ firm, me, body }) => {
    const [first] = body as Row[];
    if (!first) return refuse(400, 'Nothing was sent.');
    const { application } = written(firm, me, first.hrInterviewId.value);
    const rows = (body as Row[]).map((record) => {
      const row = rowOf(record);
      return { ...row, [idOf[kind]]: row[idOf[kind]] || newId() };
    });
    stored(firm).set(application, { ...stored(firm).get(application), [kind]: rows });
    return { Message: 'Stored.' };
  });
}

node.post('recruitment/insertHRInterviewCompatibilityMatrix', ({ firm, me, body }) => {
  if (Array.isArray(body)) return refuse(400, 'One record is taken, no list.');
  const row = rowOf(body);
  const isHeld = interviews(firm).some(
    (one) => one.application.candidate.id === Number(row.CandidateID) && one.type === 'HR' && one.panel === me,
  );
  if (!isHeld) return refuse(403, 'Only who holds the interview can write about this candidate.');
  matrices(firm).set(Number(row.CandidateID), { ...row, CompatibilityID: row.CompatibilityID || newId() });
  return { Message: 'Stored.' };
});

/** Takes the same record as the feedback itself, also after that has ended the writing. */
node.post('recruitment/insertHRCandidateInterview', ({ firm, me, body }) => {
  const { type, panel } = readable(firm, me, body.interviewId?.value);
  if (type !== 'HR' || panel !== me) return refuse(403, 'Only who holds this interview can write about it.');
  return { Message: 'Stored.' };
});

// What was said about the salaries

const comments = perFirm((): { application: Application; row: Row }[] => []);

node.get('recruitment/getCTCCommentDetails', ({ firm, me, query }) => {
  const { application } = readable(firm, me, query.hrInterviewid);
  if (!mayReadPay(firm, me, application)) return [];
  return comments(firm)
    .filter((one) => one.application === application)
    .map(({ row }) => row);
});

node.post('recruitment/insertHRCTCCommentDetails', ({ firm, me, body }) => {
  for (const { comment, commentFor, hrInterviewid, cTCDetailsid, recommendationId, employerid } of body) {
    const { application } = written(firm, me, hrInterviewid.value);
    if (!comment.value?.trim()) continue;
    const row = {
      Commentid: newId(),
      CTCDetailsid: cTCDetailsid.value,
      RecommendationId: recommendationId.value,
      Comment: comment.value,
      CommentFor: commentFor.value,
      Employerid: employerid.value,
      Designation: me.designation,
      Department: me.unit,
      CratedUserName: me.name,
      Createddate: `${stamp(dayjs())}.000Z`,
    };
    comments(firm).push({ application, row });
  }
  return { Message: 'Stored.' };
});

// Further questions, and those of the templates

const lists = perFirm(() => new Map<string, Row[]>());
const questions = [
  ['getHRAdditionalInfo', 'insertHRAdditionalInfo', 'hrInterviewId'],
  ['getHRPersonalityTraits', 'insertPersonalityTraitsFeedback', 'hrInterviewID'],
  ['getHRMiscellaneousSection', 'insertMiscellaneousSectionFeedback', 'hrInterviewID'],
] as const;
for (const [get, insert, interviewId] of questions) {
  node.get(`recruitment/${get}`, ({ firm, me, query }) => {
    const { id } = readable(firm, me, query.interviewId);
    return lists(firm).get(`${get}/${id}`) ?? [];
  });
  node.post(`recruitment/${insert}`, ({ firm, me, body }) => {
    const [first] = body as Row[];
    if (!first) return refuse(400, 'Nothing was sent.');
    const { id } = written(firm, me, first[interviewId].value);
    const rows = (body as Row[]).map(({ question, questionID, answer }) => ({
      Question: question.value,
      QuestionID: questionID?.value,
      Answer: answer.value,
    }));
    lists(firm).set(
      `${get}/${id}`,
      rows.filter(({ Question, Answer }) => Question || Answer),
    );
    return { Message: 'Stored.' };
  });
}

// What other firms have offered

node.as('node cookie').post('recruitment/upload', async ({ firm, me, body, query }) => {
  const file = body.filetoupload;
  if (!(file instanceof File)) return refuse(400, 'No file was sent.');
  if (query.documentType !== 'CTCExpectation') return refuse(400, 'There is no such kind of document.');
  const [interviewId] = file.name.split('_');
  const { application } = written(firm, me, interviewId);
  const mayOpenIt: RecruitmentFile['mayRead'] = (reader) => mayReadPay(firm, reader, application);
  const path = `${query.employer}\\${query.rrsid}\\${file.name}`;
  keepFile(firm, query.documentType, path, Buffer.from(await file.text(), 'base64'), mayOpenIt);
  return { Message: 'File uploaded.' };
});
