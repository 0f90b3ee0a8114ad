import dayjs from 'dayjs';

import type { ShortlistingItem } from '@/features/recruitment/candidates/shortlisting/types';

import { day, node, refuse, stamp } from '../kit';
import type { Person } from '../people';
import type { Firm } from '../state';
import { waiting } from '../waiting';
import { addNote } from './candidateNotes';
import { payOf } from './candidateProfile';
import {
  applications,
  applicationsOf,
  entryOf,
  followed,
  follows,
  nameOf,
  recruiterOf,
  type Application,
  type Standing,
} from './candidates';
import { interviews } from './interviews';
import { isOneOf } from './lists';
import { mayReadPay } from './readers';
import { rowOf } from './requisitions';

const isSame = (a: unknown, b: unknown) => String(a) === String(b);
const isGiven = (value: string) => value !== 'null' && value !== '';
const standingOf = ({ shortlist }: Application): Standing => shortlist?.status ?? 'Submitted';

// Looking for candidates

node.get('recruitment/getCandidateDetails', ({ firm, me, query }) =>
  followed(firm, me, query.employerid)
    .filter(({ candidate }) => !isGiven(query.candidateId) || isSame(candidate.id, query.candidateId))
    .map((one) => {
      const { RRSNumber, RRSTitle, EmployeeDesignation, OrganizationUnit, SkillName } = rowOf(firm, one.requisition);
      const pay = !one.isReferral && mayReadPay(firm, me, one) ? payOf(one.candidate) : undefined;
      const latest = interviews(firm)
        .filter(({ application }) => application === one)
        .at(-1);
      return {
        CandidateId: one.candidate.id,
        CandidateNumber: one.candidate.number,
        CandidateName: nameOf(one.candidate),
        CandidateMappingID: one.id,
        ShortlistID: one.shortlist?.id ?? null,
        rrsid: one.requisition.id,
        RRSNumber: RRSNumber || '',
        RRSTitle,
        JobTitle: EmployeeDesignation,
        Action: one.hiring.OfferApproval ? 'Offer' : (latest?.level ?? ''),
        BusinessUnit: OrganizationUnit,
        SkillName,
        TotalItExperience: one.candidate.years,
        CurrentFixCTC: pay?.current[0] ?? null,
        ExpectedFixCtc: pay?.expected[0] ?? null,
        AlternateOfferFixCtc: pay?.negotiated[0] ?? null,
        NoticePeriod: one.candidate.years > 4 ? 60 : null,
        SourceDate: stamp(dayjs(one.sourced)),
        RecruiterName: recruiterOf(firm, one).RecrutierName,
        Status: standingOf(one),
        InterviewStatus: latest?.status ?? null,
        InterviewLevel: latest?.level ?? null,
      };
    }),
);

node.get('recruitment/getShortlistid', ({ firm, me, query }) => {
  const recordset = applicationsOf(firm, me, query.candidateid)
    .filter(({ shortlist, requisition }) => shortlist && isSame(requisition.employerId, query.employerid))
    .map(({ shortlist }) => ({ Shortlistid: shortlist!.id }));
  return { recordset, recordsets: [recordset] };
});

// The shortlist

/** Who is on hold is decided on later. */
const isOpen = (status: Standing) => ['Sent For Shortlisting', 'OnHold'].includes(status);
const awaited = (firm: Firm, me: Person) =>
  applications(firm).filter(({ shortlist }) => shortlist?.approver === me && isOpen(shortlist.status));
waiting('Recruitment', 'Candidate For Shortlisting', (firm, me) => awaited(firm, me).length);

/** The entries that this person sees: as a recruiter, or as who decides on them. */
const seenBy = (firm: Firm, me: Person) =>
  applications(firm).filter((one) => one.shortlist && (follows(me, one) || one.shortlist.approver === me));

/** Two of the names that are asked for stand for several states. */
const groups: Record<string, Standing[]> = {
  Pending: ['Submitted', 'Sent For Shortlisting'],
  inprocess: ['Sent For Shortlisting', 'OnHold'],
};

node.get('recruitment/getShortLisingDashboard', ({ firm, me, query }): ShortlistingItem[] => {
  const { employerid, candidateStatus, notificationId } = query;
  if (!isOneOf(firm, me, employerid)) return refuse(403, 'You do not work for this organisation.');
  const wanted = groups[candidateStatus] ?? [candidateStatus];
  const found =
    notificationId === '1' ? awaited(firm, me) : seenBy(firm, me).filter((one) => wanted.includes(standingOf(one)));
  return found
    .filter(({ requisition }) => isSame(requisition.employerId, employerid))
    .map((one) => {
      const { candidate, requisition, shortlist } = one;
      const { RRSNumber, RRSTitle, EmployeeDesignation, OrganizationUnit, SkillName } = rowOf(firm, requisition);
      return {
        Shortlistid: shortlist!.id,
        Candidateid: candidate.id,
        CandidateMappingID: one.id,
        HiringMGREmployeeID: requisition.values.hiringManager,
        CandidateName: nameOf(candidate),
        CandidateNumber: candidate.number,
        JobTitle: EmployeeDesignation ?? '',
        RRSNumber: RRSNumber || '',
        RRSTitle,
        BusinessUnit: OrganizationUnit ?? '',
        SkillName: SkillName ?? '',
        TotalExperience: String(candidate.years),
        STATUS: shortlist!.status,
        Description: shortlist!.status,
        ApprovedBy: shortlist!.approver?.name ?? '',
        SourceName: one.source,
        SourceDate: stamp(dayjs(one.sourced)),
        SubmittedDate: stamp(dayjs(one.sourced).add(one.isReferral ? 0 : 2, 'day')),
        ApprovedDate: shortlist!.on && stamp(dayjs(shortlist!.on)),
        RecruiterName: recruiterOf(firm, one).RecrutierName,
      };
    });
});

const counted: [string, (status: Standing) => boolean][] = [
  ['All', () => true],
  ['Ready For Process', (status) => status === 'Submitted'],
  ['Pending', (status) => groups.Pending.includes(status)],
  ['Shortlisted', (status) => status === 'Shortlisted'],
];
node.get('recruitment/getShortListCounts', ({ firm, me }) => {
  const own = seenBy(firm, me).filter(({ requisition }) => requisition.employerId === firm.id);
  return counted.map(([Description, isCounted]) => ({
    Description,
    CandidateCount: own.filter((one) => isCounted(standingOf(one))).length,
  }));
});

const standings: Record<string, Standing> = { ShortListed: 'Shortlisted', Rejected: 'Rejected', OnHold: 'OnHold' };

node.post('recruitment/updateShortlistingApproval', ({ firm, me, body }) => {
  const one = entryOf(firm, body.shortlistId);
  const entry = one.shortlist!;
  if (entry.approver !== me) return refuse(403, 'You were not asked to decide on this candidate.');
  if (body.mappingId !== undefined && !isSame(body.mappingId, one.id)) {
    return refuse(400, 'The candidate did not apply for this position.');
  }
  const status = standings[body.status];
  if (!status || !body.Comments) return refuse(400, 'The decision is not complete.');
  if (!isOpen(entry.status)) return refuse(409, 'Somebody has already decided on this candidate.');
  Object.assign(entry, { status, on: day().format('DD-MMM-YYYY') });
  addNote(firm, me, one.candidate.id, body.Comments);
  return { Message: 'Stored.' };
});
