import dayjs from 'dayjs';

import type {
  HiringApprovalComment,
  HiringApprovalDecision,
  HiringApprovalDetails,
  InitiateHiringComment,
  OfferApprovalItem,
  UpdatedHiringComment,
} from '@/features/recruitment/candidates/offers/types';

import { day, newId, node, perFirm, refuse, stamp } from '../kit';
import { sendMail } from '../mails';
import { people, type Person } from '../people';
import type { Firm } from '../state';
import { waiting } from '../waiting';
import { mailOf } from '../workplace';
import { applications, nameOf, recruiterOf, type Application } from './candidates';
import { keepFile } from './files';
import { payOf } from './hrInterviews';
import { listsOf } from './lists';
import { milestones, positionOf } from './milestones';
import { mayReadPay, readers } from './readers';
import { rowOf } from './requisitions';

interface Decision {
  id: number;
  by: Person;
  isApproved: boolean;
  comments: string;
  on: string;
}

/** The promise that a candidate is to be hired, on its way through the firm. */
interface Offer {
  application: Application;
  /** Whose word it takes, in turn: the hiring manager's, the recruitment administrator's, the managing director's. */
  approvers: [Person, Person, Person];
  /** Who hires the candidate after that, and is reminded of it. */
  hiredBy: Person;
  decisions: Decision[];
  /** What approvers have written without deciding. */
  updates: Omit<Decision, 'isApproved'>[];
  /** Below the folder of all offer letters. */
  folder: string;
  letters: string[];
}

const roles = ['Hiring Manager', 'Recruitment Admin', 'Managing Director'];

const isRejected = ({ decisions }: Offer) => decisions.some(({ isApproved }) => !isApproved);
const isDecided = (offer: Offer) => isRejected(offer) || offer.decisions.length === offer.approvers.length;
const turnOf = (offer: Offer) => (isDecided(offer) ? undefined : offer.approvers[offer.decisions.length]);
/** The way has reached the recruitment administrator. */
const isThird = (offer: Offer) => offer.decisions.length > 0 && !!offer.decisions[0].isApproved;

const isSame = (a: unknown, b: unknown) => String(a) === String(b);
const now = () => dayjs().toISOString();
/** As the service tells it: the firm's own time, named as that of UTC. */
const firmTime = (on: string) => `${stamp(dayjs(on))}.000Z`;

/** Whether the offer to them has come to this person, or comes from them. */
const isNamed = (firm: Firm, me: Person, application: Application) =>
  offers(firm).some(
    (one) => one.application === application && (one.hiredBy === me || one.approvers.slice(0, named(one)).includes(me)),
  );
readers.push([isNamed, 'requisition', 'candidate', 'interviews', 'pay']);

/** How many of the approvers stand in the rows so far. */
const named = (offer: Offer) => Math.min(offer.decisions.length + (isRejected(offer) ? 0 : 1), 3);

// Who has to decide

const waitingFor = (firm: Firm, me: Person) => offers(firm).filter((one) => turnOf(one) === me);
waiting('Recruitment', 'Hiring Approvals', (firm, me) => waitingFor(firm, me).length);

node.get('recruitment/getHiringApprovalNotifications', ({ firm, me }) => ({
  recordset: waitingFor(firm, me).map((one): OfferApprovalItem => {
    const { candidate, requisition, id } = one.application;
    const { RRSNumber, RRSTitle, SkillName } = rowOf(firm, requisition);
    return {
      CandidateId: candidate.id,
      CandidateMappingID: id,
      CandidateName: nameOf(candidate),
      CandidateNumber: candidate.number,
      RRSNumber: String(RRSNumber),
      rrsid: requisition.id,
      RRSTitle,
      SourceOfCandidate: 'Job Portal',
      SkillName: SkillName ?? '',
      TotalItExperience: `${candidate.years} Years`,
      RelevantExperience: `${Math.floor(candidate.years) - 1} Years`,
      OpenDate: stamp(day(-1)),
      InitiatedOn: stamp(day(-5)),
      STATUS: one.decisions.length ? 'Offer Approval' : 'Hiring Approval',
      RecruiterName: recruiterOf(firm, one.application).RecrutierName,
    };
  }),
}));

// One offer

const offersTo = (firm: Firm, candidateId: unknown) =>
  offers(firm).filter(({ application }) => isSame(application.candidate.id, candidateId));

/** As far as this person may know of them. */
const readable = (firm: Firm, me: Person, candidateId: unknown) =>
  offersTo(firm, candidateId).filter(({ application }) => mayReadPay(firm, me, application));

node.get('recruitment/getMappingIdFromCandidateId', ({ firm, query }) =>
  offersTo(firm, query.candidateId).map(({ application }) => ({ CandidateMappingID: application.id })),
);

node.get('recruitment/getEmployerIdFromCandidate', ({ firm, query }) =>
  applications(firm)
    .filter(({ id }) => isSame(id, query.candidatemappingid))
    .map(({ requisition }) => ({ EmployerId: requisition.employerId })),
);

const amountText = (amount: unknown, currency: string) =>
  Number(amount) ? `${currency} ${Number(amount).toLocaleString('en')}` : '';

node.get('recruitment/getHiringApprovalDetails', ({ firm, me, query }) => {
  const offer = readable(firm, me, query.candidateId).find(({ application }) =>
    isSame(application.id, query.mappingId),
  );
  if (!offer || !isSame(offer.application.requisition.employerId, query.employerId)) return [];
  const { candidate, requisition } = offer.application;
  const { pay, recommendation } = payOf(firm, offer.application)!;
  const row = rowOf(firm, requisition);
  const currencyOf = (id: unknown) =>
    listsOf(firm, requisition.employerId).currencies.find(({ CurrencyId }) => isSame(CurrencyId, id))?.CurrencyName ??
    '';
  const currency = currencyOf(recommendation.RecommendedCTCCurrency);
  const { JoiningBonus, RelocationCharges } = recommendation;
  const details: HiringApprovalDetails = {
    CandidateName: nameOf(candidate),
    Rating: 4.2,
    TotalItExperience1: `${Math.floor(candidate.years)} Years ${Math.round((candidate.years % 1) * 12)} Months`,
    Emailid: `${candidate.lastName.toLowerCase()}@post.example`,
    Contactno: candidate.contact,
    SkillName: row.SkillName,
    Source: 'Job Portal',
    IsBackUpCandidate: 'N',
    TenureAgreement: 'Y',
    ResumePath: null,
    CandidateAttachDocPath: offer.folder,
    RecruiterName: recruiterOf(firm, offer.application).RecrutierName,
    RecruiterComment: 'Has led suppliers for years and can start soon.',
    RecruiterCommentDate: `${day(-6).format('YYYY-MM-DD')}T08:15:00.000Z`,
    RRSId: requisition.id,
    RRSTitle: row.RRSTitle,
    BUName: row.OrganizationUnit,
    billingtype: row.BillingType,
    HiringMgr: row.HiringManagerName,
    joblocation: row.JobLocationName,
    OfferedDesignation: recommendation.RecommendedRole,
    ExpectedJoiningDate: `${dayjs(pay.DateOfJoining).format('YYYY-MM-DD')}T00:00:00.000Z`,
    NoticePeriod: pay.NoticePeriod,
    NoticePeriodBU: 60,
    CurrentFixctc: pay.CurrentFixCTC,
    CurrentVariablectc: pay.CurrentVariableCTC,
    ExpectedFixctc: pay.ExpectedFixctc,
    ExpectedVariablectc: pay.ExpectedVariablectc,
    FixedNegotiatedCTC: pay.NegotiatedFixCTC,
    NegotiatedVariable: pay.NegotiatedVariableCTC,
    recommendedFixCTC: recommendation.recommendedFixCTC,
    recommendedVariableCTC: recommendation.recommendedVariableCTC,
    HRRecommendedFixCTC: recommendation.recommendedFixCTC,
    HRRecommendedVariableCTC: recommendation.recommendedVariableCTC,
    CurrentCTCCurrency: currencyOf(pay.CurrentCTCCurrency),
    ExpectedCTCCurrency: currencyOf(pay.ExpectedCTCCurrency),
    recommendedCTCCurrency: currency,
    RefferralComment: '',
    JoiningComment: amountText(JoiningBonus, currency),
    RelocationComment: amountText(RelocationCharges, currency),
    ConsultancyComment: '',
    ReferralBonus: null,
    JoiningBonus: Number(JoiningBonus) || null,
    RelocationCharges: Number(RelocationCharges) || null,
    ConsultancyFees: null,
    STATUS: isThird(offer) && !isDecided(offer) ? 'PendingForAction' : 'Completed',
    RoutingLevel: isThird(offer) ? 3 : 2,
  };
  return [details];
});

/** The requests name no position: all that was said about hiring this candidate. */
const said = (firm: Firm, me: Person, candidateId: unknown) =>
  readable(firm, me, candidateId).flatMap(({ approvers, decisions }) =>
    decisions.filter(({ comments }) => comments).map((one) => ({ ...one, role: roles[approvers.indexOf(one.by)] })),
  );

node.get('recruitment/getInitiateHiringComments', ({ firm, me, query }) =>
  said(firm, me, query.candidateid).map(({ role, comments, by, on }): InitiateHiringComment => ({
    CommentsBy: role,
    Comments: comments,
    EmployeeName: by.name,
    UpdatedDate: firmTime(on),
  })),
);

node.get('recruitment/getHiringApprovalComments', ({ firm, me, query }) =>
  query.RequestType === 'InitiateHiring'
    ? said(firm, me, query.candidateid).map(({ id, comments, by, on }): HiringApprovalComment => ({
        CommentId: id,
        Comments: comments,
        CandidateName: by.name,
        RequestCreatedDate: on,
      }))
    : [],
);

node.as('main').get('recruitment/getUpdatedHiringComments', ({ firm, me, query }) =>
  readable(firm, me, query.candidateid).flatMap(({ updates }) =>
    updates.map(({ comments, by, on }): UpdatedHiringComment => ({
      Comments: comments,
      CommentsRaisedBy: by.name,
      CreatedDate: firmTime(on),
    })),
  ),
);

node.as('main').get('recruitment/DownloadCandidateDocuments', ({ firm, me, query }) => {
  const offer = offers(firm).find(({ folder }) => folder && query.downloadFile.endsWith(`\\${folder}`));
  if (!offer) return [];
  if (!mayReadPay(firm, me, offer.application)) return refuse(403, 'You are not allowed to see these documents.');
  return offer.letters;
});

// Deciding

/** The offer that the record names, when it is this person's turn. */
function inTurn(firm: Firm, me: Person, body: HiringApprovalDecision) {
  if (body.RequestType !== 'InitiateHiring') return refuse(400, 'Unknown type of request.');
  const offer =
    offersTo(firm, body.RequestTransId).find(({ application }) => isSame(application.id, body.CandidateMappingID)) ??
    refuse(400, 'It is not clear which offer is meant.');
  if (!offer.approvers.includes(me)) return refuse(403, 'Only the approvers can decide on this offer.');
  const last = offer.decisions.find(({ by, isApproved }) => by === me || !isApproved);
  if (last) {
    return refuse(409, `${last.by.name} has already ${last.isApproved ? 'approved' : 'rejected'} this offer.`);
  }
  return turnOf(offer) === me ? offer : refuse(403, 'This offer waits for somebody else.');
}

const decide = (path: string, isApproved: boolean) =>
  node.post(`recruitment/${path}`, ({ firm, me, body }) => {
    const offer = inTurn(firm, me, body);
    offer.decisions.push({
      id: newId(),
      by: me,
      isApproved,
      comments: body.RejectionApprovalComments ?? '',
      on: now(),
    });
    tellBoard(offer);
    return { Message: 'Stored.' };
  });
decide('insertHiringApprovalComment', true);
decide('insertHiringRejectionComment', false);

node.post('recruitment/insertHiringUpdateComment', ({ firm, me, body }) => {
  const { updates } = inTurn(firm, me, body);
  updates.push({ id: newId(), by: me, comments: body.RejectionApprovalComments ?? '', on: now() });
  return { Message: 'Stored.' };
});

node.post('recruitment/updateInitiateHiringByEmail', ({ firm, me, body }) => {
  const { Candidateid, CandidateMappingId, workflowid, in_status, RequestType } = body;
  const offer = offersTo(firm, Candidateid?.value).find(({ application }) =>
    isSame(application.id, CandidateMappingId?.value),
  );
  if (
    !offer ||
    workflowid?.value === undefined ||
    in_status?.value !== 'Submit' ||
    RequestType?.value !== 'InitiateHiring'
  ) {
    return refuse(400, 'The record is not complete.');
  }
  if (offer.approvers[1] !== me) return refuse(403, 'Only the recruitment administrator can send this reminder.');
  sendMail(firm, {
    to: mailOf(offer.hiredBy),
    subject: `Please go on with hiring ${nameOf(offer.application.candidate)}`,
    text: `${me.name} reminds you of this candidate.`,
  });
  return { Message: 'Reminder sent.' };
});

// How far it is

/** A step that waits, or what was said about it. */
const stepOf = (decision: Decision | undefined) => ({
  IsApprove: !!decision?.isApproved,
  ApproveStatus: decision ? (decision.isApproved ? ('C' as const) : ('R' as const)) : ('P' as const),
  Comments: decision?.comments ?? null,
  Interviewdate: decision ? firmTime(decision.on) : `${day().format('YYYY-MM-DD')}T08:00:00.000Z`,
});

milestones.push((firm, application, sets) => {
  const offer = offers(firm).find((one) => one.application === application);
  if (!offer) return;
  const position = positionOf(firm, application);
  const RoutingLevel = isThird(offer) ? 3 : 2;
  offer.approvers.slice(0, named(offer)).forEach((approver, i) => {
    sets[i ? 2 : 1].push({
      ...position,
      ...stepOf(offer.decisions[i]),
      ApprovalLevel: i ? 2 : 1,
      ApprovedByID: approver.id,
      InitiatedBy: approver.name,
      RoutingLevel,
    });
  });
  if (!isThird(offer) || isRejected(offer)) return;
  const { name, id } = offer.hiredBy; // who does that elsewhere
  sets[3].push({ ...position, ...stepOf(undefined), ApprovedByID: id, InitiatedBy: name });
});

/** What the recruiters' board shows of it. */
function tellBoard({ application, approvers, decisions }: Offer) {
  const status = (decision: Decision | undefined) => (decision ? (decision.isApproved ? 'Approved' : 'Rejected') : 'P');
  const date = (decision: Decision | undefined) => dayjs(decision?.on).format('DD-MMM-YYYY');
  const [first, ...others] = decisions;
  application.hiring = { HiringApproval: date(first), HiringApprovalStatus: status(first) };
  if (!first?.isApproved) return;
  const isWhole = decisions.length === approvers.length;
  const offer = others.find(({ isApproved }) => !isApproved) ?? (isWhole ? others.at(-1) : undefined);
  Object.assign(application.hiring, { OfferApproval: date(offer ?? first), OfferApprovalStatus: status(offer) });
}

// What the firm begins with

const offers = perFirm((firm): Offer[] => {
  if (firm.customerNumber !== '2480') return [];
  const person = ({ userName }: Person) => firm.people.find((one) => one.userName === userName)!;
  const approvers = [people.tobias, people.runa, people.ragnhild].map(person) as Offer['approvers'];
  const begin = (mapping: number, ...comments: string[]): Offer => {
    const application = applications(firm).find(({ id }) => id === mapping)!;
    const name = nameOf(application.candidate).replaceAll(' ', '_');
    const offer: Offer = {
      application,
      approvers,
      hiredBy: person(people.priya),
      decisions: comments.map((text, i) => ({
        id: newId(),
        by: approvers[i],
        isApproved: true,
        comments: text,
        on: `${day(i - 3).format('YYYY-MM-DD')}T13:40:00.000Z`,
      })),
      updates: [],
      folder: `Offers 2026\\${mapping}`,
      letters: [`Offer_${name}.pdf`],
    };
    for (const letter of offer.letters) {
      const text = `${nameOf(application.candidate)}\n${application.requisition.values.rRSTitle}`;
      keepFile(firm, 'CandidateOfferLetter', `${offer.folder}\\${letter}`, text, (me) =>
        mayReadPay(firm, me, application),
      );
    }
    tellBoard(offer);
    return offer;
  };
  return [
    begin(708),
    begin(712),
    begin(711),
    begin(709, 'She knows our depots better than we do.'),
    begin(710, 'The best of the four. I would like to have him.', 'Within the budget.'),
  ];
});
