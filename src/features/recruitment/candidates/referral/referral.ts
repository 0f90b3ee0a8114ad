import { findRows } from '@/core/text/findRows';
import { now } from '@/core/dates';
import type { Id, UserInfo } from '@/core/types';
import type { Checks } from '@/core/useForm';
import type { PickedFile } from '@/controls/documents/attachments';

import { RecruitmentTemplates, type JobReferral } from '../../RecruitmentTemplates';
import { isFriendsAddress } from './isFriendsAddress';
import type { JobPosting, ReferralCandidate, ReferralListItem } from './types';

export interface Resume extends PickedFile {
  /** Its name at the firm, where many send a "CV.pdf". */
  storedName: string;
}

export interface Friend {
  firstName: string;
  lastName: string;
  email: string;
  mobile: string;
  resume: Resume | null;
}

export const noFriend: Friend = { firstName: '', lastName: '', email: '', mobile: '', resume: null };

/** The title of a position without its first part: "Buyer - Castings". */
export const positionIn = (title: string | null | undefined) => (title ?? '').split('_').slice(1, 3).join(' - ');

export const storedNameOf = (name: string) => `${now().valueOf()}_${name.replace(/[\\/]/g, '_')}`;

export const isSameFriend = ({ email }: Friend, { CandidateEmailid }: ReferralListItem) =>
  !!CandidateEmailid && CandidateEmailid.trim().toLowerCase() === email.toLowerCase();

export const friendChecks = (friend: Friend, referred: readonly ReferralListItem[]): Checks<Friend> => {
  const { firstName, lastName, email, mobile, resume } = friend;
  return [
    ['firstName', !firstName.trim(), 'Please enter First Name'],
    ['lastName', !lastName.trim(), 'Please enter Last Name'],
    ['email', !email, 'Please enter Email Address'],
    ['email', !isFriendsAddress(email), 'Please enter valid Email Address'],
    ['email', referred.some((one) => isSameFriend(friend, one)), 'Candidate is already submitted'],
    ['mobile', !mobile, 'Please enter Mobile Number'],
    ['mobile', !/^\d+$/.test(mobile), 'Please enter Numbers Only'],
    ['mobile', mobile.length < 10 || mobile.length > 15, 'Please enter valid Mobile Number'],
    ['resume', !resume?.data, 'Please Upload Resume'],
    ['resume', !/\.(pdf|docx?)$/.test(resume?.name ?? ''), 'Please Upload Resume in doc, docx or pdf only'],
  ];
};

interface Referral {
  friend: Friend;
  position: Partial<JobPosting>;
  user: UserInfo;
  workflowId: Id;
}

/** Whom the friend would work for. */
export const employerOf = (position: Partial<JobPosting>, { Employerid }: UserInfo): Id =>
  position.EmployerId || Employerid;

/** What is stored first: who has referred whom. */
export function referralOf({ friend, position, user, workflowId }: Referral): JobReferral {
  const record = RecruitmentTemplates.getJobPostingsObj(user.EmployeeID, workflowId, user.Employerid);
  const values = {
    candidateFirstName: friend.firstName.trim(),
    candidateLastName: friend.lastName.trim(),
    candidateEmailid: friend.email,
    candidateContactno: friend.mobile,
    rRSId: position.RRSId ?? null,
    rRSJobId: position.RRSjobId ?? null,
    uploadResume: `${employerOf(position, user)}\\${position.RRSId ?? 0}\\${friend.resume?.storedName}`,
  };
  for (const [name, value] of Object.entries(values)) record[name as keyof JobReferral].value = value as never;
  return record;
}

/** What is stored next: the friend as a candidate. */
export const candidateOf = (record: JobReferral, EmployerID: Id, Source: Id, root: string): ReferralCandidate => ({
  FirstName: record.candidateFirstName.value,
  LastName: record.candidateLastName.value,
  ContactNumber: record.candidateContactno.value,
  EmailID: record.candidateEmailid.value,
  ResumePath: `${root}\\${record.uploadResume.value}`,
  NoticePeriod: 0,
  Source,
  CreatedBy: record.createdBy.value,
  EmployerID,
  RRSId: record.rRSId.value,
  SourceInfo: 'Referral',
  referralPath: `\\${record.uploadResume.value}`,
});

export const findPostings = (postings: readonly JobPosting[], text: string) =>
  findRows(postings, ['JobDetails', 'Positionheadline'], text);
