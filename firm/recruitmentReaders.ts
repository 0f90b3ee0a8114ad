import { applications, follows, type Application } from './candidates';
import { holds, interviews } from './interviews';
import { isNamed } from './offers';
import type { Person } from './people';
import type { Requisition } from './recruitment';
import type { Firm } from './state';

type Part = 'requisition' | 'candidate' | 'interviews' | 'pay';
type Works = (firm: Firm, me: Person, application: Application) => boolean;

const recruits: Works = (_, me, { requisition }) =>
  me.role === 'RecruitmentAdmin' || (me.role === 'Recruiter' && requisition.recruiters.includes(me.id));
const leads: Works = (_, me, { requisition }) => String(requisition.values.hiringManager) === String(me.id);
const shortlists: Works = (_, me, { shortlist }) => shortlist?.approver === me;
const isOnPanel: Works = (firm, me, application) =>
  interviews(firm).some((one) => one.application === application && holds(me, one));
const speaksOfPay: Works = (firm, me, application) =>
  interviews(firm).some((one) => one.application === application && one.type === 'HR' && one.panel === me);
const decidesOnOffer: Works = (firm, me, application) => isNamed(firm, me, application);

/** Who works with an application, and what they may read because of it. */
const readers: [works: Works, ...may: Part[]][] = [
  [(_, me, application) => follows(me, application), 'candidate', 'interviews'],
  [recruits, 'pay'],
  [leads, 'pay'],
  [shortlists, 'candidate'],
  [isOnPanel, 'requisition', 'candidate', 'interviews'],
  [speaksOfPay, 'pay'],
  [decidesOnOffer, 'requisition', 'candidate', 'interviews', 'pay'],
];

const readersOf =
  (part: Part): Works =>
  (firm, me, application) =>
    readers.some(([works, ...may]) => may.includes(part) && works(firm, me, application));

export const mayReadCandidate = readersOf('candidate');
export const mayReadInterviews = readersOf('interviews');
export const mayReadPay = readersOf('pay');

/** Whether this person works with somebody who has applied for it. */
export const worksWith = (firm: Firm, me: Person, requisition: Requisition) =>
  applications(firm).some((one) => one.requisition === requisition && readersOf('requisition')(firm, me, one));
