import { failure, messageOf, statusOf, withStatus } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';

import * as services from '../services';
import { newRequisition, recordOf, type Requisition } from './requisition';
import { createSaving } from './saving';

jest.mock('../services');

const answer = (payload: unknown) => withStatus({ type: 'SUCCESS', payload }, 200) as ServiceResult;
const lists = { units: [], employees: [], qualifications: [], currencies: [] };
const made = answer({ recordsets: [8, 9].map((id) => [{ RRSID: id, RRSNumber: id + 20 }]) });
const file = { name: 'a.pdf', size: 9, uri: 'file://a.pdf', data: 'JVBE' };
const done = ['RRS Created with number 28', 'RRS Created with number 29'];
const asked = ['insert', 'upload 8', 'submit 8 8\\8_a.pdf', 'upload 9'];

/**
 * Two people are asked for, with a document, as was done before in the same words: what the user reads after each press,
 * and what went out.
 */
test.each<[string, Record<string, ServiceResult[]>, (string[] | string)[], string[]]>([
  ['all is well', {}, [done], [...asked, 'submit 9 9\\9_a.pdf']],
  [
    'an upload fails: only what is missing is done',
    { 'upload 9': [failure(500, { Message: 'Too slow' })] },
    ['Too slow', 'the skills come', done],
    [...asked, 'upload 9', 'submit 9 9\\9_a.pdf'],
  ],
  [
    'the form is edited after a failure: what approvers have already is changed',
    { 'submit 9 9\\9_a.pdf': [failure(500, { Message: 'Not now' })] },
    ['Not now', 'edit', done],
    [...asked, 'submit 9 9\\9_a.pdf', 'update 8 8\\8_a.pdf', 'submit 9 9\\9_a.pdf'],
  ],
  [
    'the form is edited after a submission that got no answer: the edit goes out, too',
    { 'submit 9 9\\9_a.pdf': [failure(0, { Message: 'No answer' })] },
    ['No answer', 'edit', done],
    [...asked, 'submit 9 9\\9_a.pdf', 'update 8 8\\8_a.pdf', 'update 9 9\\9_a.pdf'],
  ],
  [
    'the requisitions are made although no answer comes: the next press goes on with them',
    { insert: [failure(0)] },
    ['Something went wrong. Please try again.', done],
    [...asked, 'submit 9 9\\9_a.pdf'],
  ],
  [
    'the same, and the number was changed meanwhile: the user is told that it was not',
    { insert: [failure(0)] },
    ['Something went wrong. Please try again.', 'one will do', [...done, expect.stringContaining('sent first')]],
    [...asked, 'submit 9 9\\9_a.pdf'],
  ],
  [
    'the requisitions are not made: they are asked for again, and an older one that reads the same is left alone',
    { insert: [failure(500, { Message: 'Not now' })] },
    ['Not now', done],
    ['insert', ...asked, 'submit 9 9\\9_a.pdf'],
  ],
  [
    'no number was entered, as some firms allow: nothing is taken for stored that is not',
    { insert: [failure(500, { Message: 'Not now' })] },
    ['no number', 'Not now', done],
    ['insert', ...asked, 'submit 9 9\\9_a.pdf'],
  ],
])('%s', async (_case, failures, told, sent) => {
  const calls: string[] = [];
  let lost = '';
  const send = async (what: string, result = answer({})) => {
    calls.push(what);
    const refusal = failures[what]?.shift();
    if (refusal && statusOf(refusal) === 0) lost = what;
    if (refusal) throw refusal;
    return result;
  };
  const idOf = (record: any) => `${record.rRSId.value} ${record.rRSApprovedDocPath.value}`;
  const { PostSaveRRS, PostDocument, PostSubmitRRS, PostUpdateRRS, GetRRSDetailsById, GetRRSList } =
    jest.mocked(services);
  PostSaveRRS.mockImplementation(() => send('insert', made));
  PostDocument.mockImplementation((id) => send(`upload ${id}`));
  PostSubmitRRS.mockImplementation((record) => send(`submit ${idOf(record)}`));
  PostUpdateRRS.mockImplementation((record) => send(`update ${idOf(record)}`));

  GetRRSDetailsById.mockImplementation(async (id) =>
    answer([{ RRSStatus: lost.startsWith(`submit ${id}`) ? 'Submitted' : 'Pending' }]),
  );

  const listed = (RRSId: number) => ({ RRSId, RRSNumber: RRSId + 20, RRSStatus: 'Pending', ...same }) as any;
  const same = { RRSTitle: '_', HiringMGR: '305', HiringReasonID: null };
  GetRRSList.mockImplementation(async () => answer((lost === 'insert' ? [9, 8, 7, 6] : [7, 6]).map(listed)));

  const saving = createSaving();
  let form: Requisition = { ...newRequisition({ EmployeeID: 305 } as any, 31), noOfPositions: '2', uploadedFile: file };
  const press = () => {
    const record = recordOf(form, form, { mode: '', rRSStatus: 'Submitted', workflowid: 81, lists });
    return saving.store(record, form, '').catch(messageOf);
  };
  for (const expected of told) {
    if (expected === 'edit') form = { ...form, technology: 'SQL' };
    else if (expected === 'one will do') form = { ...form, noOfPositions: '1' };
    else if (expected === 'the skills come') form = { ...form, demanded: { title: 'Analyst', skills: [] } };
    else if (expected === 'no number') form = { ...form, noOfPositions: '' };
    else expect(await press()).toEqual(expected);
  }
  expect(calls).toEqual(sent);
});
