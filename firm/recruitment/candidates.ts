import { day, perFirm, refuse } from '../kit';
import { people as colleagues, type Person } from '../people';
import type { Firm } from '../state';
import { keepFile } from './files';
import { isOneOf, recruitersOf } from './lists';
import { mayReadCandidate, mayReadRequisition, readers, type Works } from './readers';
import { requisitions, worksWith, type Requisition } from './requisitions';

/** Somebody from outside who would like to work at the firm. */
export interface Candidate {
  id: number;
  number: string;
  firstName: string;
  lastName: string;
  /** Several have a "/" between them. */
  contact: string;
  years: number;
  email?: string;
}

export type Standing = 'Submitted' | 'Sent For Shortlisting' | 'Shortlisted' | 'Rejected' | 'OnHold';

/** A candidate's entry in the shortlist. */
interface Entry {
  id: number;
  /** When it was decided; empty before. */
  on: string;
  status: Standing;
  /** Who was asked to decide. */
  approver: Person | null;
}

/** A candidate for one requisition. */
export interface Application {
  /** The services call it the candidate's mapping. */
  id: number;
  candidate: Candidate;
  requisition: Requisition;
  sourced: string;
  source: string;
  /** None before somebody has looked at it. */
  shortlist: Entry | null;
  /** Below the folder of all resumes. */
  resume: string;
  /** Whether an employee has referred the candidate, of whom not much is known then. */
  isReferral?: boolean;
  /** How far the hiring is, by the names of the recruiter's columns. */
  hiring: Record<string, string>;
}

export const nameOf = ({ firstName, lastName }: Candidate) => `${firstName} ${lastName}`;

const people: Record<string, [number, string, string, string, number][]> = {
  2480: [
    [501, 'Leonie', 'Straathof', '+44 7700 900418/+45 7010 0418', 6],
    [502, 'Dariusz', 'Wojciechowski-Brandt', '+44 7700 900426', 9],
    [503, 'Henrike', 'Tamm', '+44 7700 900431', 3],
    [504, 'Ottavio', 'Lindenmayer', '+44 7700 900447', 12],
    [505, 'Yusra', 'El-Amrani', '+44 7700 900452', 4],
    [506, 'Piet', 'Oosterhuis', '', 7],
    [507, 'Leila', 'Farrokhzad', '+44 7700 900463/+45 7010 0463', 8.5],
    [508, 'Ottoline', 'Brackenbury', '+44 7700 900468', 8],
    [509, 'Emrys', 'Talvik', '+44 7700 900471', 5],
    [510, 'Severin', 'Aukland-Moreau', '+44 7700 900486', 15],
    [521, 'Anneliese', 'Sommerfeld-Przybylski', '+44 7700 900318', 8.5],
    [522, 'Dario', 'Quintanilla', '+44 7700 900325', 3],
    [523, 'Benedikt', 'Oostergaard', '+44 7700 900331', 12],
    [524, 'Wilhelmina', 'Achterberg', '+44 7700 900346', 6.5],
    [525, 'Kornelis', 'Dijkstra', '+44 7700 900350', 5],
  ],
  100: [[601, 'Ingmar', 'Solvang', '+44 7700 900611', 5]],
};

/** What somebody applied for, as the id of the application and the number of the requisition. */
const applied: Record<number, [number, number][]> = {
  501: [[701, 206]],
  502: [[702, 207]],
  503: [[703, 207]],
  504: [
    [704, 206],
    [705, 207],
  ],
  505: [[706, 206]],
  506: [[707, 31]],
  507: [
    [708, 206],
    [712, 207],
  ],
  508: [[709, 207]],
  509: [[710, 207]],
  510: [[711, 206]],
  521: [[751, 207]],
  522: [[752, 207]],
  523: [[753, 206]],
  524: [[754, 206]],
  525: [[755, 31]],
  601: [[801, 11]],
};

/** Who has to decide on whom. Tobias does so for Jonas, too, who leads the position. */
const asked: Record<number, Person> = {
  751: colleagues.tobias,
  752: colleagues.tobias,
  753: colleagues.tobias,
  754: colleagues.jonas,
  755: colleagues.jonas,
};

const date = (after: number) => day(after).format('DD-MMM-YYYY');

export const applications = perFirm((firm): Application[] =>
  (people[firm.customerNumber] ?? []).flatMap(([id, firstName, lastName, contact, years]) => {
    const candidate = { id, number: `C-${id}`, firstName, lastName, contact, years };
    return applied[id].map(([mapping, number]): Application => {
      const approver = firm.people.find(({ userName }) => userName === asked[mapping]?.userName);
      const application: Application = {
        id: mapping,
        candidate,
        requisition: requisitions(firm).find((one) => one.number === number)!,
        sourced: date(-26),
        source: 'Job Portal',
        shortlist: id === 505 ? null : { id: mapping + 200, ...standing(approver) },
        resume: `\\${number}\\${firstName} ${lastName}.pdf`,
        hiring:
          id === 504 && number === 206
            ? {
                HiringApproval: date(-2),
                HiringApprovalStatus: 'Approved',
                OfferApproval: date(-1),
                OfferApprovalStatus: 'P',
              }
            : {},
      };
      const text = `${nameOf(candidate)}\n${application.requisition.values.designationid}`;
      keepFile(firm, 'CandidateShortlisting', application.resume, text, (me) =>
        mayReadCandidate(firm, me, application),
      );
      return application;
    });
  }),
);

const standing = (approver: Person | undefined): Omit<Entry, 'id'> =>
  approver
    ? { on: '', status: 'Sent For Shortlisting', approver }
    : { on: date(-22), status: 'Shortlisted', approver: null };

/** Whose application this person follows: recruiters those of their requisitions, managers those for their own. */
export function follows(me: Person, { requisition }: Application) {
  if (me.role === 'Recruiter') return requisition.recruiters.includes(me.id);
  if (['HR', 'Administrator', 'RecruitmentAdmin'].includes(me.role)) return true;
  return requisition.raisedBy === me || String(requisition.values.hiringManager) === String(me.id);
}

const recruits: Works = (_, me, { requisition }) =>
  me.role === 'RecruitmentAdmin' || (me.role === 'Recruiter' && requisition.recruiters.includes(me.id));
const leads: Works = (_, me, { requisition }) => String(requisition.values.hiringManager) === String(me.id);

readers.push(
  [(_, me, application) => follows(me, application), 'candidate', 'interviews'],
  [recruits, 'pay'],
  [leads, 'pay'],
  [(_, me, { shortlist }) => shortlist?.approver === me, 'candidate'],
);
worksWith.push((firm, me, requisition) =>
  applications(firm).some((one) => one.requisition === requisition && mayReadRequisition(firm, me, one)),
);

export const recruiterOf = (firm: Firm, { requisition }: Application) => {
  const found = recruitersOf(firm).find(({ RecruiterId }) => requisition.recruiters.includes(RecruiterId));
  return found ?? { RecruiterId: requisition.raisedBy.id, RecrutierName: requisition.raisedBy.name };
};

/** The applications of an organisation that this person follows. */
export function followed(firm: Firm, me: Person, employerId: string) {
  if (!isOneOf(firm, me, employerId)) return refuse(403, 'You do not work for this organisation.');
  return applications(firm).filter((one) => String(one.requisition.employerId) === employerId && follows(me, one));
}

/** All that somebody applied for, as far as this person may know of it. */
export function applicationsOf(firm: Firm, me: Person, candidateId: unknown) {
  const all = applications(firm).filter(({ candidate }) => String(candidate.id) === String(candidateId));
  const own = all.filter((one) => mayReadCandidate(firm, me, one));
  if (!own.length) refuse(all.length ? 403 : 404, 'You are not allowed to see this candidate.');
  return own;
}

/** The application with this entry in the shortlist. */
export const entryOf = (firm: Firm, shortlistId: unknown) =>
  applications(firm).find(({ shortlist }) => String(shortlist?.id) === String(shortlistId)) ??
  refuse(404, 'There is no such entry in the shortlist.');
