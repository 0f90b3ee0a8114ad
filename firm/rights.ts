import { refuse, travel } from './kit';
import type { Person } from './people';

/** What roles may do with journeys and expenses, by the service's codes. */
const everybody = ['TE001', 'TE004', 'TE006', 'TE007', 'TE019', 'TE023', 'TE025', 'TE026'];
const byRole: Record<Person['role'], string[]> = {
  Employee: [],
  Manager: ['TE002', 'TE008', 'TE012', 'TE013', 'TE020', 'TE024', 'TE027'],
  /** They are the travel desk. */
  HR: ['TE003', 'TE009', 'TE010', 'TE011', 'TE014', 'TE015', 'TE017', 'TE018', 'TE024', 'TE034'],
  RecruitmentAdmin: [],
  Recruiter: [],
  'Managing Director': [],
  'Accounts Manager': ['TE016', 'TE022', 'TE028', 'TE029'],
  /** All but TE016: who pays advances loses other buttons by it. */
  Administrator: Array.from({ length: 34 }, (_, i) => `TE${String(i + 1).padStart(3, '0')}`).filter(
    (code) => code !== 'TE016',
  ),
};
/** Some may do more than their role. */
const besides: Record<string, string[]> = { 'noor.aldermann@marenholt.example': ['TE024', 'TE034'] };

const rightsOf = ({ role, userName }: Person) => [
  ...new Set([...everybody, ...byRole[role], ...(besides[userName] ?? [])]),
];

export const may = (me: Person, code: string) => rightsOf(me).includes(code);

/** Ends the call of somebody who lacks the right. */
export const needs = (me: Person, code: string) => may(me, code) || refuse(403, 'You are not allowed to do this.');

travel.get('Employee/GetTNEClaims', ({ me }) => rightsOf(me).map((CID) => ({ CID })));
