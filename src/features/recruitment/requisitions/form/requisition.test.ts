import { noAmount } from '../../RecruitmentTemplates';
import { blankRows } from '../skillRows';
import type { RRSDetailRow } from '../types';
import { newRequisition, recordOf, requisitionOf, type Mode, type Requisition } from './requisition';

const user = { EmployeeID: 305 } as any;
const lists = {
  units: [{ UnitId: 4, UnitName: 'Payments' }],
  employees: [7, 8, 9].map((EmployeeID) => ({ EmployeeID, Name: `Person ${EmployeeID}` })),
  qualifications: [],
  currencies: [{ CurrencyId: 2, CurrencyName: 'GBP' }],
};
const press = { mode: '' as Mode, rRSStatus: 'Submitted' as const, workflowid: 81, lists };
const stored = {
  RRSId: 214,
  RRSNumber: 14,
  EmployerId: 32,
  BusinessUnitid: '4',
  EmployeeDesignation: 'Analyst',
  Technology: 'SQL',
  WorkTimingFrom: new Date(1990, 0, 1, 22, 0).toISOString(),
  CTCCurrency: 'GBP',
  ApprovedBy: '9,7',
  MaxCTC: 'a+b/c',
  RRSApprovedDocPath: '214\\214_Approval.pdf',
} as RRSDetailRow;
const more = { skills: blankRows(), currencies: lists.currencies, minCTCInput: '', maxCTCInput: '62000' };

test('a stored requisition stands in the form as it is, a copy without what is its own', () => {
  const shown = { employerId: 32, clientName: '', startTime: '10:00 PM', endTime: '', cTCCurrency: 2, maxCTC: 'a+b/c' };
  const own = { rRSId: 214, rRSNumber: 14, hiringManager: '' };
  expect(requisitionOf(stored, more, 'eu', user)).toMatchObject({ ...shown, ...own });
  expect(requisitionOf(stored, more, 'c', user)).toMatchObject({ ...shown, rRSId: '', rRSNumber: '' });
});

test('the record carries its title, its shift as a moment, and who was picked', () => {
  const form = requisitionOf(stored, more, 'seu', user);
  const record = recordOf(form, form, { ...press, mode: 'seu' });
  expect(record.rRSTitle.value).toBe('Payments_SQL_Analyst');
  expect([record.workTimingFrom.value, record.workTimingTo.value]).toEqual([stored.WorkTimingFrom, '']);
  expect(record.selectedApproverList.map(({ label }) => label)).toEqual(['Person 9', 'Person 7']);
  expect([record.projectName.disabled, record.technology.disabled]).toEqual([true, false]);
});

test.each<[string, Partial<Requisition>, string | undefined, string]>([
  ['was changed', { maxCTCInput: '70000' }, 'new', 'new'],
  ['was taken away', { maxCTCInput: '' }, undefined, noAmount],
])('the budget %s', (_case, change, maxCTC, cipher) => {
  const given = requisitionOf(stored, more, 'eu', user);
  expect(recordOf({ ...given, ...change }, given, { ...press, maxCTC }).maxCTC.value).toBe(cipher);
});

test('a budget that could not be read stays as it is stored, and a new requisition has none', () => {
  const given = requisitionOf(stored, { ...more, maxCTCInput: '' }, 'eu', user);
  expect(recordOf(given, given, press).maxCTC.value).toBe('a+b/c');
  const fresh = newRequisition(user, 31);
  expect(recordOf(fresh, fresh, press).maxCTC.value).toBe(noAmount);
});
