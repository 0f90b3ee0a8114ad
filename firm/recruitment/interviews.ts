import dayjs, { type Dayjs } from 'dayjs';

import type {
  CandidateInterview,
  DomainFeedbackRow,
  InterviewHistoryRow,
  PanelAnswerRow,
  RatingScaleDetail,
  SkillFeedbackRow,
  TemplateQuestion,
} from '@/features/recruitment/interviews/types';
import type { InterviewItem, RescheduleReason } from '@/features/recruitment/types';

import { day, main, node, perFirm, refuse, stamp } from '../kit';
import { sendMail } from '../mails';
import { people, type Person } from '../people';
import type { Firm } from '../state';
import { waiting } from '../waiting';
import { mailOf } from '../workplace';
import { applications, followed, follows, nameOf, recruiterOf, type Application } from './candidates';
import { keepFile } from './files';
import { isOneOf, listsOf } from './lists';
import { mayReadInterviews, readers, type Works } from './readers';
import { rowOf } from './requisitions';

/** What the panel thinks of one skill; the texts as they were sent. */
interface Rating {
  id: string;
  type: 'T' | 'N' | 'D';
  name: string;
  isRequired: boolean;
  text: string;
  strength: string;
  improvement: string;
  rating: string;
  comments: string;
  isNew: boolean;
}

export interface Interview {
  id: number;
  application: Application;
  level: string;
  type: 'Technical' | 'HR';
  panel: Person;
  scheduledBy: Person;
  /** The clocks of these are in UTC. */
  from: Dayjs;
  to: Dayjs;
  mode: string;
  link: string;
  comments: string;
  status: CandidateInterview['InterviewStatus'] | 'To-Be-Rescheduled';
  /** The questions of the level, and the two kinds that only HR asks. */
  template: number;
  traits: number;
  miscellaneous: number;
  scale: number;
  ratings: Rating[];
  /** What was stored about the whole, by the names of the record's members. */
  verdict: Record<string, any>;
  attachment: string;
  filledBy?: Person;
  rejection?: string;
  /** Where its document lies, once there is one. */
  document: string;
}

const isSame = (a: unknown, b: unknown) => String(a) === String(b);
const isOpen = ({ status }: Interview) => status === 'Scheduled' || status === 'FeedbackPending';

const found = (firm: Firm, id: unknown) =>
  interviews(firm).find((one) => isSame(one.id, id)) ?? refuse(404, 'There is no such interview.');

const holds = (me: Person, one: Interview) => one.panel === me || one.scheduledBy === me;

const isOnPanel: Works = (firm, me, application) =>
  interviews(firm).some((one) => one.application === application && holds(me, one));
const speaksOfPay: Works = (firm, me, application) =>
  interviews(firm).some((one) => one.application === application && one.type === 'HR' && one.panel === me);

readers.push([isOnPanel, 'requisition', 'candidate', 'interviews'], [speaksOfPay, 'pay']);

export function readable(firm: Firm, me: Person, id: unknown) {
  const one = found(firm, id);
  return mayReadInterviews(firm, me, one.application) ? one : refuse(403, 'You are not allowed to see this interview.');
}

/** An interview about which this person may write something now. */
export function writable(firm: Firm, me: Person, id: unknown) {
  const one = found(firm, id);
  if (!holds(me, one)) return refuse(403, 'Only the panel can write about this interview.');
  return isOpen(one) ? one : refuse(409, `This interview is already ${one.status.toLowerCase()}.`);
}

// The panel's list

const held = (firm: Firm, me: Person, employerId: unknown) =>
  interviews(firm).filter((one) => holds(me, one) && isSame(one.application.requisition.employerId, employerId));

const awaited = (firm: Firm, me: Person) => held(firm, me, firm.id).filter((one) => one.panel === me && isOpen(one));
waiting('Recruitment', 'Interviews', (firm, me) => awaited(firm, me).length);

node.get('recruitment/getInterviewDetails', ({ firm, me, query }) => {
  const { employerid, interviewStatus, isNotification } = query;
  if (!isOneOf(firm, me, employerid)) return refuse(403, 'You do not work for this organisation.');
  const isWanted = (one: Interview) => ['null', '', one.status].includes(interviewStatus);
  const rows = isNotification === 'Y' ? awaited(firm, me) : held(firm, me, employerid);
  return rows.filter(isWanted).map((one): InterviewItem => {
    const { candidate, requisition, id } = one.application;
    const { RRSNumber, RRSTitle, EmployeeDesignation, OrganizationUnit, SkillName } = rowOf(firm, requisition);
    return {
      Interviewid: one.id,
      CandidateMappingID: id,
      CandidateName: nameOf(candidate),
      Action: one.level,
      LevelType: one.type,
      SkillName: SkillName!,
      Status: one.status,
      rrsid: requisition.id,
      RRSNumber,
      RRSTitle,
      JobTitle: EmployeeDesignation!,
      BusinessUnit: OrganizationUnit!,
      TotalItExperience: candidate.years,
      RelevantExperience: candidate.years - 1,
      OpEndate: stamp(one.from),
      RecruiterName: recruiterOf(firm, one.application).RecrutierName,
      PanelID: String(one.panel.id),
    };
  });
});

const counted = { All: '', 'Feedback Pending': 'FeedbackPending', Scheduled: 'Scheduled', Completed: 'Completed' };
node.get('recruitment/getInterviewCounts', ({ firm, me }) =>
  Object.entries(counted).map(([Description, status]) => ({
    Description,
    InterviewCount: held(firm, me, firm.id).filter((one) => !status || one.status === status).length,
  })),
);

const reasons = ['I am on leave', 'Another meeting', 'The candidate has asked for it', 'No longer used'];
node.get('recruitment/getRescheduleReasons', () =>
  reasons.map((InterviewCancelledReason, i): RescheduleReason => ({
    InterviewCancelledReasonId: i + 1,
    InterviewCancelledReason,
    IsActive: i < 3,
  })),
);

node.post('recruitment/rescheduleInterviews', ({ firm, me, body }) => {
  const one = found(firm, body.interviewid?.value);
  if (one.panel !== me) return refuse(403, 'Only the panel can ask for another date.');
  if (one.status !== 'Scheduled') return refuse(409, `This interview is already ${one.status.toLowerCase()}.`);
  const isComplete = body.requestType?.value === 'RRSINTERVIEWRESCHEDULE' && body.workflowId?.value;
  if (!isComplete) return { recordset: [{ Errcode: 1 }] };
  one.status = 'To-Be-Rescheduled';
  sendMail(firm, {
    to: mailOf(one.scheduledBy),
    subject: `${me.name} asks for another date: ${nameOf(one.application.candidate)}, ${one.level}`,
    text: [reasons[Number(body.reasonId?.value) - 1], body.rescheduleComment?.value].filter(Boolean).join('. '),
  });
  return { recordset: [{ Errcode: 0 }] };
});

// The recruiters' board

const recruiting: Person['role'][] = ['Manager', 'Recruiter', 'RecruitmentAdmin'];

node.get('recruitment/getRecruiterInterviewDashboard', ({ firm, me, query }) => {
  const rows = recruiting.includes(me.role) ? followed(firm, me, query.employerid) : [];
  const all = interviews(firm).filter(({ application }) => rows.includes(application));
  return {
    interviewkeys: ['CandidateId', 'CandidateMappingID', ...new Set(all.map(({ level }) => level))],
    candidates: rows.map((application) => {
      const { RRSNumber, RRSTitle, EmployeeDesignation, OrganizationUnit } = rowOf(firm, application.requisition);
      const { RecruiterId, RecrutierName } = recruiterOf(firm, application);
      const levels = all.filter((one) => one.application === application);
      return {
        CandidateId: application.candidate.id,
        CandidateMappingID: application.id,
        CandidateName: nameOf(application.candidate),
        JobTitle: EmployeeDesignation,
        BusinessUnit: OrganizationUnit,
        SourcedDate: application.sourced,
        ShortlisingDate: application.shortlist?.on ?? '',
        RRSId: application.requisition.id,
        RRSTitle,
        RRSNumber,
        RecruiterId,
        RecruiterName: RecrutierName,
        ...application.hiring,
        ...Object.fromEntries(
          levels.flatMap((one) => [
            [one.level, `${stamp(one.from)}+${one.mode === 'Video' ? '' : `(${one.mode})`}`],
            [`${one.level}Status`, one.status],
            [`${one.level}Recommendation`, isOpen(one) ? '' : (one.verdict.recommendation ?? '')],
            [`${one.level}InterviewId`, one.id],
            [`${one.level}InterviewPanelName`, one.panel.name],
          ]),
        ),
      };
    }),
  };
});

// One interview

node.get('recruitment/getCandidateInterview', ({ firm, me, query }) => {
  const one = readable(firm, me, query.interviewid);
  const { application, verdict } = one;
  if (!isSame(application.id, query.mappingId)) return [];
  const { candidate, requisition } = application;
  const row: CandidateInterview = {
    Interviewid: one.id,
    RRSId: requisition.id,
    RRSTitle: requisition.values.rRSTitle,
    RRSEmployer: requisition.employerId,
    CandidateId: candidate.id,
    CandidateNumber: candidate.number,
    FirstName: candidate.firstName,
    LastName: candidate.lastName,
    LEVEL: one.level,
    Contactno: candidate.contact,
    ResumePath: application.resume,
    Interviewdate: `${one.from.format('YYYY-MM-DD')}T00:00:00.000Z`,
    Fromtime: `${stamp(one.from)}.000Z`,
    Totime: `${stamp(one.to)}.000Z`,
    ModeOfInterview: one.mode,
    MeetingLink: one.link,
    InterviewStatus: one.status as CandidateInterview['InterviewStatus'],
    InterviewPanel: one.panel.id,
    InterviewPanelName: one.panel.name,
    Comments: one.comments,
    CreatedBy: one.scheduledBy.id,
    TemplateId: one.template,
    PersonalityTemplateId: one.traits,
    MiscellaneousTemplateId: one.miscellaneous,
    timeZone: 'IST',
    RatingScaleId: one.scale,
    RatingDetailId: verdict.ratingDetailId ?? null,
    Recommendation: verdict.recommendation ?? null,
    ReasonForRecommendation: verdict.recommendationReason ?? null,
    observations: verdict.otherObservations ?? null,
    IsFilledByRecruiter: one.filledBy ? true : null,
    FilledByRecruiterEmpId: one.filledBy?.id ?? null,
    FilledByRecruiterName: one.filledBy?.name ?? null,
    IsApprovedByPanel: null,
    RecruiterAttachment: one.attachment || null,
    EmailFrom: 'recruitment@firm.example',
    PanelEmailId: mailOf(one.panel),
    RecruiterEmailId: mailOf(one.scheduledBy),
  };
  return [row];
});

const sharedRow = (row: Rating) => ({
  Qualityassessment: row.text,
  Strength: row.strength,
  AreaOfImprovement: row.improvement,
  Rating: row.rating,
  Comments: row.comments,
  Required: row.isRequired ? 'Y' : 'N',
  isNew: row.isNew,
  SkillName: row.name,
});
node.get('recruitment/getCandidateSkillFeedback', ({ firm, me, query }) =>
  readable(firm, me, query.interviewId)
    .ratings.filter(({ type }) => type !== 'D')
    .map((row): SkillFeedbackRow => ({ SkillID: row.id, SkillType: row.type, ...sharedRow(row) })),
);
node.get('recruitment/getCandidateDomainFeedback', ({ firm, me, query }) =>
  readable(firm, me, query.interviewId)
    .ratings.filter(({ type }) => type === 'D')
    .map((row): DomainFeedbackRow => ({ DomainId: row.id, DomainType: row.type, ...sharedRow(row) })),
);

/** All interviews of an application, as a candidate's history tells them. */
export const historyOf = (firm: Firm, application: Application) =>
  interviews(firm)
    .filter((one) => one.application === application)
    .map((one, i): InterviewHistoryRow => ({
      Interviewid: one.id,
      RRSId: one.application.requisition.id,
      RRSTitle: one.application.requisition.values.rRSTitle,
      CandidateNumber: one.application.candidate.number,
      FirstName: one.application.candidate.firstName,
      LastName: one.application.candidate.lastName,
      Contactno: one.application.candidate.contact,
      InterviewStatus: one.status,
      LevelType: one.type,
      LevelId: i + 1,
      Level: one.level,
      RatingScaleId: one.scale,
      TemplateId: one.template,
      PersonalityTemplateId: one.traits,
      MiscellaneousTemplateId: one.miscellaneous,
      InterviewPanel: one.panel.id,
      InterviewPanelName: one.panel.name,
      Interviewdate: `${one.from.format('YYYY-MM-DD')}T00:00:00.000Z`,
      Designation: one.panel.designation,
      ProjectName: one.panel.unit,
      observations: one.verdict.otherObservations ?? null,
      ReasonForRecommendation: one.verdict.recommendationReason ?? null,
      RatingDetailId: one.verdict.ratingDetailId ?? null,
    }));

/** The steps of the scales with their first ids; the second house's has other ones. */
const scales: Record<string, Record<number, [firstId: number, steps: string]>> = {
  usual: {
    1: [11, 'Weak, Fair, Good, Very good, Excellent'],
    2: [31, 'Doubtful, Possible, Suitable, Just right'],
    3: [51, 'No, Partly, Yes'],
  },
  32: { 1: [41, 'Not yet, With help, Alone'] },
};
node.get('recruitment/getRatingScaleDetails', ({ firm, me, query }) => {
  if (!isOneOf(firm, me, query.employerId)) return refuse(403, 'You do not work for this organisation.');
  const [firstId, steps] = (scales[query.employerId] ?? scales.usual)[Number(query.ratingId)] ?? [0, ''];
  return steps
    .split(', ')
    .filter(Boolean)
    .map((LevelDescription, i): RatingScaleDetail => ({ DetailsTransId: firstId + i, LevelDescription }));
});

// The questions of a level

const question = (
  QuestionnaireId: number,
  ControlType: string,
  QuestionnaireText: string,
  choices = '',
  IsMandatory = false,
): TemplateQuestion => ({
  QuestionnaireId,
  QuestionnaireText,
  ControlType,
  NoOfChoicestext: choices || null,
  IsMandatory,
});
const templates: Record<string, TemplateQuestion[]> = {
  71: [question(7101, 'Option Button', 'How does the candidate work best?', 'Alone~With others', true)],
  81: [question(8101, 'Free Text', 'What else should we know?')],
  61: [
    question(6101, 'Option Button', 'When could the candidate begin?', 'At once~In a month~Later', true),
    question(6102, 'Check Box', 'What has convinced you?', 'Knowledge~Calm, also under pressure~Questions~Languages'),
    question(6103, 'Text Box', 'Which languages does the candidate speak?'),
    question(6104, 'Free Text', 'What would you like to hear more about in the next interview?'),
  ],
};
node.get('recruitment/getAssignedQuestions', ({ query }) => templates[query.templateId] ?? []);

interface Answer extends PanelAnswerRow {
  interview: Interview;
  employeeId: string;
}
const answers = perFirm((): Answer[] => []);

node.get('recruitment/getPanelInterviewFeedbackDetails', ({ firm, me, query }) => {
  const one = readable(firm, me, query.interviewId);
  return answers(firm)
    .filter(({ interview, employeeId }) => interview === one && employeeId === query.employeeId)
    .map(({ QuestionnaireId, EnteredText }): PanelAnswerRow => ({ QuestionnaireId, EnteredText }));
});

node.post('recruitment/insertPanelFeedbackDetails', ({ firm, me, body }) => {
  const rows = (body as any[]).map(({ objectId, employeeId, questionnaireId, enteredText }) => ({
    interview: writable(firm, me, objectId.value),
    employeeId: String(employeeId.value),
    QuestionnaireId: questionnaireId.value,
    EnteredText: enteredText.value,
  }));
  const isReplaced = (one: Answer) =>
    rows.some((row) => row.interview === one.interview && row.employeeId === one.employeeId);
  const others = answers(firm).filter((one) => !isReplaced(one));
  answers(firm).splice(0, Infinity, ...others, ...rows);
  return rows.map(({ QuestionnaireId }) => ({ QuestionnaireId }));
});

for (const path of ['insertPanelInterviewHRComments', 'insertResetPanelInterviewHRComments']) {
  node.post(`recruitment/${path}`, ({ firm, me, body }) => {
    for (const { objectId } of body) writable(firm, me, objectId.value);
    return { Message: 'Stored.' };
  });
}

// Writing about an interview

/** The services write "null" for what is missing. */
const given = (text: string) => (text === 'null' ? '' : text);

function ratingsIn(firm: Firm, one: Interview, text: string): Rating[] {
  const { skills, domains } = listsOf(firm, one.application.requisition.employerId);
  return text
    .split('|')
    .filter(Boolean)
    .map((row): Rating => {
      const [id, type, said, strength, improvement, rating, comments, isNew, ...more] = row.split('~');
      if (more.length || isNew === undefined) return refuse(400, 'The skills cannot be read.');
      const known = one.ratings.find((last) => last.id === id && last.type === type);
      const name =
        type === 'D'
          ? domains.find(({ Domainid }) => isSame(Domainid, id))?.DomainName
          : skills.find(({ SkillID }) => isSame(SkillID, id))?.SkillName;
      return {
        id,
        type: type as Rating['type'],
        name: known?.name ?? name ?? refuse(400, 'There is no such skill.'),
        isRequired: !!known?.isRequired,
        text: given(said),
        strength: given(strength),
        improvement: given(improvement),
        rating: given(rating),
        comments: given(comments),
        isNew: isNew === 'true',
      };
    });
}

node.post('recruitment/insertCandidateFeedback', ({ firm, me, body }) => {
  const value = (name: string) => body[name]?.value;
  const one = writable(firm, me, value('interviewId'));
  if (!value('workflowId') || !isSame(value('createdBy'), me.id)) return refuse(400, 'The record is not complete.');
  const isDone = value('interviewStatus') === 'Completed';
  if (isDone && one.panel !== me) return refuse(403, 'Only the panel can complete this interview.');
  if (one.from.isAfter(day(1))) return refuse(409, 'Feedback window will open on interview date');

  one.ratings = ratingsIn(firm, one, value('skillDetails'));
  const { ratingDetailId, recommendation, recommendationReason, otherObservations } = body;
  one.verdict = {
    ratingDetailId: ratingDetailId.value,
    recommendation: recommendation.value,
    recommendationReason: recommendationReason.value,
    otherObservations: otherObservations.value,
  };
  one.status = isDone ? 'Completed' : 'FeedbackPending';
  if (value('emailBody') && one.panel !== me) {
    one.filledBy = me;
    sendMail(firm, { to: mailOf(one.panel), subject: value('emailSubject'), text: value('emailBody') });
  }
  return { Message: 'Feedback stored.' };
});

// Deciding

node.get('recruitment/getFeedbackRejectionReason', ({ firm, me, query }) => {
  const { rejection } = readable(firm, me, query.interviewId);
  return rejection === undefined ? [] : [{ Comments: rejection }];
});

function decide(path: string, act: (one: Interview, body: any) => void) {
  node.post(`recruitment/${path}`, ({ firm, me, body }) => {
    const one = found(firm, body.RequestTransId);
    if (!recruiting.includes(me.role) || !follows(me, one.application)) {
      return refuse(403, 'You are not allowed to decide on this feedback.');
    }
    if (one.status !== 'Completed') {
      return refuse(409, one.status === 'Approved' ? 'This feedback is already approved.' : 'This feedback is open.');
    }
    act(one, body);
    return { Message: 'Stored.' };
  });
}
decide('insertFeedbackApproval', (one) => {
  one.status = 'Approved';
  delete one.rejection;
});
decide('insertRejectionReason', (one, { RejectionReason }) => {
  one.status = 'FeedbackPending';
  one.rejection = RejectionReason;
});

// The feedback as a document

main.as('node').get('recruitment/getfeedbackpath/:candidate/:interview/:employer/:mapping', ({ firm, me, params }) => {
  return Response.json(readable(firm, me, params.interview).document);
});

function writeDocument(firm: Firm, one: Interview) {
  const { application, verdict, ratings } = one;
  const text = [
    `${nameOf(application.candidate)}, ${one.level}`,
    `${one.panel.name}, ${one.from.format('DD-MMM-YYYY')}`,
    '',
    ...ratings.map((row) => `${row.name}: ${row.text}`),
    '',
    verdict.otherObservations ?? '',
    verdict.recommendationReason ?? '',
    verdict.recommendation ?? '',
  ].join('\n');
  one.document = keepFile(firm, 'Feedback', `Feedback_${one.id}.pdf`, text, (me) =>
    mayReadInterviews(firm, me, one.application),
  );
}

main
  .as('node')
  .get('recruitment/savedeedbacktopdf/:candidate/:interview/:isHR/:employer/:rrs/:mapping', ({ firm, me, params }) => {
    writeDocument(firm, readable(firm, me, params.interview));
    return true;
  });

// What the firm begins with

interface Plan {
  after: number;
  hour: number;
  panel: Person;
  by: Person;
}

export const interviews = perFirm((firm): Interview[] => {
  const person = ({ userName }: Person) => firm.people.find((one) => one.userName === userName)!;
  const plan = (
    id: number,
    mapping: number,
    level: string,
    { after, hour, panel, by }: Plan,
    rest: Partial<Interview> = {},
  ): Interview => {
    const application = applications(firm).find((one) => one.id === mapping)!;
    const { employerId, skills } = application.requisition;
    const lists = listsOf(firm, employerId);
    const from = dayjs(`${day(after).format('YYYY-MM-DD')}T${String(hour).padStart(2, '0')}:00`);
    const idOf = (type: Rating['type'], name: string) =>
      type === 'D'
        ? lists.domains.find(({ DomainName }) => DomainName === name)?.Domainid
        : lists.skills.find(({ SkillName }) => SkillName === name)?.SkillID;
    const one: Interview = {
      id,
      application,
      level,
      type: level.startsWith('HR') ? 'HR' : 'Technical',
      panel: person(panel),
      scheduledBy: person(by),
      from,
      to: from.add(45, 'minute'),
      mode: 'Video',
      link: `https://meet.example/${id}`,
      comments: '',
      status: 'Scheduled',
      template: 0,
      traits: 0,
      miscellaneous: 0,
      scale: level.startsWith('HR') ? 2 : 1,
      ratings: skills.map(({ id: rowId, type, name, isRequired }) => ({
        id: String(idOf(type, name) ?? rowId),
        type,
        name,
        isRequired,
        text: '',
        strength: '',
        improvement: '',
        rating: '',
        comments: '',
        isNew: false,
      })),
      verdict: {},
      attachment: '',
      document: '',
      ...rest,
    };
    return one;
  };
  /** What was found, with the same rating and text for each skill; the panel has added what the requisition lacked. */
  const rated = (one: Interview, status: Interview['status'], rating: number, text: string): Interview => {
    const added = [
      { id: '201', type: 'N', name: 'Patience' },
      { id: '1', type: 'D', name: 'Shipping' },
    ] as const;
    const missing = added.filter(({ type }) => !one.ratings.some((row) => row.type === type));
    return {
      ...one,
      status,
      ratings: [
        ...one.ratings,
        ...missing.map((row) => ({ ...one.ratings[0], ...row, isRequired: false, isNew: true })),
      ].map((row) => ({ ...row, rating: String(rating), text })),
      verdict: {
        ratingDetailId: rating,
        recommendation: 'Cleared',
        recommendationReason: 'Has done this work before',
        otherObservations: text,
      },
    };
  };

  const twice = (one: Interview): Interview => ({ ...one, ratings: [one.ratings[0], ...one.ratings] });

  const { tobias, amal, ilse, saskia, priya, jonas, runa, rosalind, teodor } = people;
  if (firm.customerNumber === '100') {
    return [plan(1801, 801, 'L1', { after: 0, hour: 9, panel: rosalind, by: teodor })];
  }
  if (firm.customerNumber !== '2480') return [];

  const attachment = '\\Notes_1707.pdf';
  return [
    rated(
      plan(1701, 701, 'L1', { after: -9, hour: 10, panel: tobias, by: saskia }),
      'Approved',
      14,
      'Knows the contracts of carriers',
    ),
    plan(
      1702,
      701,
      'L2',
      { after: 0, hour: 10, panel: amal, by: saskia },
      { template: 61, comments: 'Please ask about contracts in Danish.' },
    ),
    plan(
      1703,
      701,
      'HR',
      { after: 0, hour: 15, panel: priya, by: saskia },
      { template: 61, traits: 71, miscellaneous: 81 },
    ),
    plan(1704, 706, 'HR', { after: -1, hour: 15, panel: priya, by: saskia }),
    rated(
      plan(1705, 702, 'L1', { after: -6, hour: 9, panel: tobias, by: saskia }),
      'Completed',
      13,
      'Plans calmly, with few words',
    ),
    plan(1706, 702, 'L2', { after: 1, hour: 14, panel: amal, by: saskia }, { mode: 'At Depot Nord', link: '' }),
    // She has his notes and fills in for him.
    plan(1707, 703, 'L1', { after: -1, hour: 11, panel: tobias, by: saskia }, { template: 61, attachment }),
    plan(1708, 703, 'L2', { after: 0, hour: 13, panel: saskia, by: saskia }),
    plan(1713, 704, 'HR', { after: 0, hour: 16, panel: priya, by: saskia }),
    plan(1709, 704, 'L1', { after: 2, hour: 8, panel: tobias, by: saskia }),
    rated(
      plan(1710, 705, 'Round Three', { after: -3, hour: 8, panel: amal, by: saskia }),
      'Completed',
      15,
      'Would run the depot alone',
    ),
    // She has asked for the same skill twice, on a scale of her own.
    twice(
      rated(
        plan(1714, 705, 'L1', { after: -8, hour: 8, panel: ilse, by: saskia }, { scale: 3 }),
        'Approved',
        52,
        'Knows the older system',
      ),
    ),
    rated(
      plan(1715, 705, 'HR', { after: -1, hour: 10, panel: priya, by: saskia }),
      'Completed',
      33,
      'Would like to stay in Aarhaven',
    ),
    plan(1711, 706, 'L1', { after: 3, hour: 9, panel: tobias, by: saskia }),
    plan(1712, 706, 'Client Round', { after: -2, hour: 9, panel: amal, by: saskia }, { status: 'Cancelled' }),
    ...[708, 709, 710, 711, 712].flatMap((mapping, i) => [
      rated(
        plan(1740 + 2 * i, mapping, 'L1', { after: -12 + i, hour: 10, panel: amal, by: saskia }),
        'Approved',
        14 + (i % 2),
        'Has led suppliers through two hard years',
      ),
      {
        ...rated(
          plan(1741 + 2 * i, mapping, 'HR', { after: -8 + i, hour: 14, panel: priya, by: saskia }),
          'Completed',
          33,
          'Calm and well prepared',
        ),
        ratings: [],
      },
    ]),
    plan(1731, 707, 'L1', { after: 0, hour: 9, panel: jonas, by: runa }),
  ];
});
