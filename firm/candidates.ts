/*
 * Joins the firm's candidates to the requisitions they applied for, and answers who may see which
 * application. The applications are built for each firm from two tables, one of people and one of
 * what they applied for. Both calls at the end read them through followed, which checks the
 * organisation first and then keeps what the person follows. Candidates and requisitions are held
 * by reference, so a change to a requisition shows in its applications.
 */
import { day, node, perFirm, refuse, stamp } from './kit';
import type { Person } from './people';
import { requisitions, rowOf, type Requisition } from './recruitment';
import { isOneOf, recruitersOf } from './recruitmentLists';
import type { Firm } from './state';

/** Somebody from outside who would like to work at the firm. */
export interface Candidate {
  id: number;
  number: string;
  firstName: string;
  lastName: string;
  /** Several have a "/" between them. */
  contact: string;
  years: number;
}

/** A candidate for one requisition. */
export interface Application {
  /** The services call it the candidate's mapping. */
  id: number;
  /**
   * The same object in all applications of one person.
   */
  candidate: Candidate;
  requisition: Requisition;
  sourced: string;
  /** The entry in the shortlist; none before somebody has looked at it. */
  shortlist: { id: number; on: string } | null;
  /** How far the hiring is, by the names of the recruiter's columns. */
  hiring: Record<string, string>;
}

export const nameOf = ({ firstName, lastName }: Candidate) => `${firstName} ${lastName}`;

/**
 * Each run of signs other than letters, digits and underscores in the last name becomes one
 * underscore, so Wojciechowski-Brandt ends in "Wojciechowski_Brandt.pdf". The first name is left
 * as it is.
 */
export const resumeOf = ({ firstName, lastName }: Candidate) => `\\${firstName}_${lastName.replace(/\W+/g, '_')}.pdf`;

/**
 * By customer number; each row holds id, first name, last name, contact and years, in the order in
 * which applications takes them apart.
 */
const people: Record<string, [number, string, string, string, number][]> = {
  2480: [
    [501, 'Leonie', 'Straathof', '+44 7700 900418/+45 7010 0418', 6],
    [502, 'Dariusz', 'Wojciechowski-Brandt', '+44 7700 900426', 9],
    [503, 'Henrike', 'Tamm', '+44 7700 900431', 3],
    [504, 'Ottavio', 'Lindenmayer', '+44 7700 900447', 12],
    [505, 'Yusra', 'El-Amrani', '+44 7700 900452', 4],
    [506, 'Piet', 'Oosterhuis', '', 7],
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
  601: [[801, 11]],
};

const date = (after: number) => day(after).format('DD-MMM-YYYY');

/**
 * Gives one application for each pair in applied, so candidate 504 has two. Everybody in people
 * needs an entry there, and each number must belong to a requisition of the firm, because the "!"
 * below only silences the type check. The shortlist id is the application's plus 200, as in 701
 * and 901, and 505 has none, which makes that application "Submitted".
 */
export const applications = perFirm((firm): Application[] =>
  (people[firm.customerNumber] ?? []).flatMap(([id, firstName, lastName, contact, years]) => {
    const candidate = { id, number: `C-${id}`, firstName, lastName, contact, years };
    return applied[id].map(([mapping, number]): Application => ({
      id: mapping,
      candidate,
      requisition: requisitions(firm).find((one) => one.number === number)!,
      sourced: date(-26),
      shortlist: id === 505 ? null : { id: mapping + 200, on: date(-22) },
      hiring:
        id === 504 && number === 206
          ? {
              HiringApproval: date(-2),
              HiringApprovalStatus: 'Approved',
              OfferApproval: date(-1),
              OfferApprovalStatus: 'P',
            }
          : {},
    }));
  }),
);

/** Whose application this person follows: recruiters those of their requisitions, managers those for their own. */
export function follows(me: Person, { requisition }: Application) {
  // The role decides first, so a recruiter sees only requisitions that list them, even one they
  // raised themselves.
  if (me.role === 'Recruiter') return requisition.recruiters.includes(me.id);
  if (['HR', 'Administrator', 'RecruitmentAdmin'].includes(me.role)) return true;
  // raisedBy is compared as an object, so me must be the very person the requisition holds. The
  // hiring manager is compared as text, which lets the id be a number or a string.
  return requisition.raisedBy === me || String(requisition.values.hiringManager) === String(me.id);
}

export const recruiterOf = (firm: Firm, { requisition }: Application) => {
  // The first match in the firm's list of recruiters counts, whatever the order on the
  // requisition. Without one, whoever raised the requisition stands in, so there is always a name
  // to show.
  const found = recruitersOf(firm).find(({ RecruiterId }) => requisition.recruiters.includes(RecruiterId));
  return found ?? { RecruiterId: requisition.raisedBy.id, RecrutierName: requisition.raisedBy.name };
};

/** The applications of an organisation that this person follows. */
export function followed(firm: Firm, me: Person, employerId: string) {
  // Organisations are refused before any application is read, so callers can filter the result
  // without a check of their own.
  if (!isOneOf(firm, me, employerId)) return refuse(403, 'You do not work for this organisation.');
  return applications(firm).filter((one) => String(one.requisition.employerId) === employerId && follows(me, one));
}

/**
 * Query values are text, so a null from the app arrives as the word "null". With no candidate
 * given, the call below lists all that the person follows.
 */
const isGiven = (value: string) => value !== 'null' && value !== '';

node.get('recruitment/getCandidateDetails', ({ firm, me, query }) =>
  followed(firm, me, query.employerid)
    .filter(({ candidate }) => !isGiven(query.candidateId) || String(candidate.id) === query.candidateId)
    .map((one) => {
      // The columns about the job come from the requisition's own row, so both lists show the same
      // words.
      const { RRSNumber, RRSTitle, EmployeeDesignation, OrganizationUnit, SkillName } = rowOf(firm, one.requisition);
      return {
        CandidateId: one.candidate.id,
        CandidateNumber: one.candidate.number,
        CandidateName: nameOf(one.candidate),
        CandidateMappingID: one.id,
        ShortlistID: one.shortlist?.id ?? null,
        rrsid: one.requisition.id,
        RRSNumber,
        RRSTitle,
        JobTitle: EmployeeDesignation,
        BusinessUnit: OrganizationUnit,
        SkillName,
        TotalItExperience: one.candidate.years,
        SourceDate: stamp(day(-26)),
        RecruiterName: recruiterOf(firm, one).RecrutierName,
        Status: one.shortlist ? 'Shortlisted' : 'Submitted',
      };
    }),
);

node.get('recruitment/getShortlistid', ({ firm, me, query }) => {
  // Leaves out applications without a shortlist entry, which is what the "!" on the next step
  // relies on. Somebody who follows both applications of candidate 504 gets two ids, 904 and 905.
  const recordset = followed(firm, me, query.employerid)
    .filter(({ candidate, shortlist }) => shortlist && String(candidate.id) === query.candidateid)
    .map(({ shortlist }) => ({ Shortlistid: shortlist!.id }));
  // The same rows under both names, once plain and once inside a list.
  return { recordset, recordsets: [recordset] };
});
