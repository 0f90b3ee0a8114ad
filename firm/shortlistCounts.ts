import { applications, follows, type Application } from './candidates';
import { node } from './kit';

const counted: [string, (one: Application) => boolean][] = [
  ['All', () => true],
  ['Pending', ({ shortlist }) => !shortlist],
  ['Shortlisted', ({ shortlist }) => !!shortlist],
];

node.get('recruitment/getShortListCounts', ({ firm, me }) => {
  const own = applications(firm).filter((one) => one.requisition.employerId === firm.id && follows(me, one));
  return counted.map(([Description, isCounted]) => ({ Description, CandidateCount: own.filter(isCounted).length }));
});
