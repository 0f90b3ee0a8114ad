import { AppServices } from '@/core/client/AppServices';
import { store, updateUserInfo } from '@/core/store';

import { GetEmployeeDetails, PostExpenseRequest } from './services';

const send = jest.spyOn(AppServices, 'send').mockResolvedValue({ type: 'SUCCESS', payload: 1 });
const sent = () => send.mock.lastCall![0] as { url: string; body: object };
const nothing = {
  RootExpenseId: null,
  RequestRaisedBy: null,
  EmployeeID: null,
  ProjectID: null,
  ExpensePercentage: null,
};
const split = { ...nothing, RequestRaisedBy: 7, ExpensePercentage: 0 };

beforeAll(() => void store.dispatch(updateUserInfo({ EmployeeID: 7, Employerid: 31 } as any)));

test.each([
  [0, nothing, 'Expense/SaveExpenseRequest', nothing],
  [57, split, 'Expense/UpdateExpenseRequest', { ...split, ExpensePercentage: null }],
])('claim %i is stored where it belongs, without empty shares', async (id, given, path, shares) => {
  await PostExpenseRequest(id, 9, 31, false, '', 'Trade fair', 0, [], 1, given);
  expect(sent().url).toContain(path);
  expect(sent().body).toMatchObject({ ...shares, ExpenseId: id, SubmittedFor: 9, SubmittedBy: 7 });
});

test.each([
  [undefined, 'EmployeeId=7&EmployerId=31&SearchKey=&SearchType=A&CountryId=-1'],
  [0, 'EmployeeId=0&'],
  [7, 'EmployeeId=7&'],
])('employees are searched of %s', async (of, query) => {
  await GetEmployeeDetails('A', -1, of);
  expect(sent().url).toContain(query);
});
