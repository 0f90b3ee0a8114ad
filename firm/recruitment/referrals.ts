import dayjs from 'dayjs';

import type {
  CandidateSource,
  JobPosting,
  ReferralCandidate,
  ReferralListItem,
  ResumeUpload,
} from '@/features/recruitment/candidates/referral/types';
import type { JobReferral } from '@/features/recruitment/RecruitmentTemplates';

import { day, newId, node, perFirm, refuse, stamp, type Call } from '../kit';
import { people } from '../people';
import type { Firm } from '../state';
import { escaped } from '../training';
import { applications } from './candidates';
import { keepFile } from './files';
import { recruitersOf } from './lists';
import { mayReadCandidate } from './readers';
import { requisitions, rowOf, uploads, type Requisition } from './requisitions';

/** Friends can be referred for what is with a recruiter, and for these requisitions. The last one is the second house's. */
const announced = [213, 31];

node.get('recruitment/getJobPostings', ({ firm }): JobPosting[] =>
  requisitions(firm)
    .filter(({ number, status }) => status === 'Allocated' || (status === 'Approved' && announced.includes(number)))
    .map((one) => {
      const { RRSTitle, EmployeeDesignation, MinYrsofExp, MaxYrsOfExp, SkillName, JobLocationName } = rowOf(firm, one);
      return {
        RRSId: one.id,
        RRSjobId: one.id + 4000,
        RRSTitle,
        Positionheadline: EmployeeDesignation,
        MinYrsofExp,
        MaxYrsOfExp,
        SkillStack: SkillName,
        JobDetails: escaped(one.values.jobDescription) || null,
        CoreResponsibilities: `&lt;ul&gt;&lt;li&gt;${one.values.coreResponsibilities}&lt;/li&gt;&lt;/ul&gt;`,
        JobLocationName,
        RecuiterName: recruitersOf(firm).find(({ RecruiterId }) => one.recruiters.includes(RecruiterId))?.RecrutierName,
        EmployerId: one.employerId,
      };
    }),
);

/** Each organisation has ids of its own for them. */
const sourcesOf = (employerId: unknown): CandidateSource[] =>
  ['Job Portal', 'Employee Referral', 'Consultancy'].map((sourcename, i) => ({
    sourceid: Number(employerId) * 10 + i,
    sourcename,
  }));
node.get('recruitment/getCandidateSources', ({ query }) => sourcesOf(query.employerId));

// Resumes

for (const documentType of ['Candidate Referral', 'CandidateShortlisting'] as const) {
  uploads[documentType] = ({ firm, me, body }: Call) => {
    const { employer, rrsid, fileName, imgsource } = body as ResumeUpload;
    if (!imgsource) return refuse(400, 'No file was sent.');
    const path = `\\${employer}\\${rrsid}\\${fileName}`;
    keepFile(firm, documentType, path, Buffer.from(imgsource, 'base64'), (reader) =>
      applications(firm).some((one) => one.resume === path && mayReadCandidate(firm, reader, one)),
    );
    return { Message: `Stored for ${me.name}.` };
  };
}

// Referring

interface Referral extends ReferralListItem {
  by: number;
}

const referrals = perFirm((firm): Referral[] =>
  firm.customerNumber === '2480'
    ? [
        {
          by: people.noor.id,
          CandidateFirstName: 'Cornelius',
          CandidateLastName: 'Abernathy-Vandermeulen',
          CandidateEmailid: 'cornelius@postbox.com',
          RRSTitle: 'Logistics_Warehouse Planner_Depot Nord',
          ReferredOn: `${stamp(day(-12).hour(9).minute(12))}.000Z`,
        },
      ]
    : [],
);

node.get('recruitment/getJobReferral', ({ firm, me }): ReferralListItem[] =>
  referrals(firm)
    .filter(({ by }) => by === me.id)
    .map(({ by: _, ...row }) => row),
);

const isSame = (a: unknown, b: unknown) => String(a) === String(b);

node.post('recruitment/insertRRSJobReferral', ({ firm, me, body }) => {
  const { candidateFirstName, candidateLastName, candidateEmailid, rRSId, workflowId, uploadResume } =
    body as JobReferral;
  if (!workflowId.value || !uploadResume.value) return refuse(400, 'The referral is not complete.');
  referrals(firm).unshift({
    by: me.id,
    CandidateFirstName: candidateFirstName.value,
    CandidateLastName: candidateLastName.value,
    CandidateEmailid: candidateEmailid.value,
    RRSTitle: requisitions(firm).find(({ id }) => isSame(id, rRSId.value))?.values.rRSTitle ?? null,
    ReferredOn: `${stamp(dayjs())}.000Z`,
  });
  return { Message: 'Referred.' };
});

/** Stands for the position of those who would take any; all recruiters see to them. */
const anyPosition = (firm: Firm, employerId: number): Requisition => ({
  id: 0,
  number: 0,
  employerId,
  raisedBy: firm.people[0],
  on: stamp(day()),
  status: 'Approved',
  values: { rRSTitle: '', designationid: '' },
  skills: [],
  notes: [],
  approvedBy: [],
  recruiters: recruitersOf(firm).map(({ RecruiterId }) => Number(RecruiterId)),
  parent: 0,
});

node.post('external/SaveCandidateDetails', ({ firm, me, body }) => {
  const friend = body as ReferralCandidate;
  if (!/^\w:.*[^\\]\\[^\\]/.test(friend.ResumePath)) return refuse(400, 'The resume lies nowhere.');
  const source = sourcesOf(friend.EmployerID).find(({ sourceid }) => isSame(sourceid, friend.Source));
  const id = newId();
  applications(firm).push({
    id,
    candidate: {
      id,
      number: `C-${id}`,
      firstName: friend.FirstName,
      lastName: friend.LastName,
      contact: friend.ContactNumber,
      email: friend.EmailID,
      years: 0,
    },
    requisition:
      requisitions(firm).find((one) => isSame(one.id, friend.RRSId)) ?? anyPosition(firm, Number(friend.EmployerID)),
    sourced: day().format('DD-MMM-YYYY'),
    source: `${source?.sourcename ?? 'Unknown'} (${me.name})`,
    shortlist: { id: newId(), on: '', status: 'Submitted', approver: null },
    resume: friend.referralPath,
    isReferral: true,
    hiring: {},
  });
  return true;
});
