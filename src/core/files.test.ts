import * as device from '@/platform/files';
import { exchangeFile } from '@/platform/http';

import { downloadFile, openDocument, openFile, saveFile, sendDocument, uploadFile } from './files';
import { banners } from './messages';
import { store, updateOrganization, updateUserInfo } from './store';
import { getUserInfo } from './user';

// A device whose files are the addresses "source/name".
jest.mock('@/platform/files', () => {
  const files = new Set<string>(['/picked/1.pdf', '/picked/2']);
  const find = (address: string) => (files.has(address) ? address : undefined);
  return {
    fileExists: async (address: string) => files.has(address),
    keptFile: async (source: string, name: string) => find(`${source}/${name}`),
    keepFile: jest.fn(async ({ source, name }) => (files.add(`${source}/${name}`), `${source}/${name}`)),
    viewFile: jest.fn(async () => {}),
    sendFile: jest.fn(async () => ({ status: 200, text: '17' })),
  };
});
jest.mock('@/platform/http', () => ({ exchangeFile: jest.fn() }));

const viewed = jest.mocked(device.viewFile);
const sent = jest.mocked(device.sendFile);
const asked = jest.mocked(exchangeFile);
const answer = (status: number) => asked.mockResolvedValueOnce({ status, content: new Blob() });
const told = () => banners.all().map(({ text }) => text);

beforeEach(() => {
  jest.clearAllMocks();
  for (const banner of banners.all()) banners.remove(banner);
  store.dispatch(updateOrganization({ TrainingURL: 'https://t/', TravelAndExpenseURL: 'https://e/' } as any));
  store.dispatch(updateUserInfo({ EmployeeID: 7, SecureAuthorization: 's', NodeAuthorization: 'n' } as any));
});

test('each document has a place of its own and is downloaded once', async () => {
  answer(200);
  answer(200);
  answer(200);
  await downloadFile('TrainingURL', { DocumentId: 1, FileName: 'bill.pdf' });
  await downloadFile('TrainingURL', { DocumentId: 2, FileName: 'bill.pdf' });
  await downloadFile('TravelAndExpenseURL', { DocumentId: 1, FileName: 'bill.pdf' });
  await downloadFile('TrainingURL', { DocumentId: 1, FileName: 'bill.pdf' });

  const download = 'Document/Download?documentId=';
  const places = [`https://t/${download}1`, `https://t/${download}2`, `https://e/${download}1`];
  expect(asked.mock.calls.map(([{ url }]) => url)).toEqual(places);
  expect(asked.mock.calls[0][0].headers).toEqual({ cookie: 's; Authorization=n' });
  expect(viewed.mock.calls.map(([address]) => address)).toEqual(
    [...places, places[0]].map((place) => `${place}/bill.pdf`),
  );
});

test('a document that may have changed is fetched each time', async () => {
  const payslip = { base: 'TrainingURL', get: 'Payslip', name: 'May.pdf', anew: true } as const;
  answer(200);
  answer(200);
  await openDocument(payslip);
  await openDocument(payslip);
  expect(asked).toHaveBeenCalledTimes(2);
});

test.each([204, 401, 500])('an answer with %i is no document', async (status) => {
  answer(status);
  await downloadFile('TrainingURL', { DocumentId: status, FileName: 'bill.pdf' });
  expect(device.keepFile).not.toHaveBeenCalled();
  expect(told()).toEqual(['Could not download the file.']);
});

test('a document that comes after its owner has signed out is for nobody', async () => {
  asked.mockImplementationOnce(async () => {
    store.dispatch(updateUserInfo(null));
    return { status: 200, content: new Blob() };
  });
  await downloadFile('TrainingURL', { DocumentId: 3, FileName: 'bill.pdf' });
  expect(device.keepFile).not.toHaveBeenCalled();
});

test.each([
  ['../../databases/main.db', 'main.db'],
  ['Uploads\\2026\\Leave letter.pdf', 'Leave letter.pdf'],
  ['..', 'document'],
  ['', 'document'],
  [null, 'document'],
  ['a:b?.txt', 'a_b_.txt'],
  ['Payslip_\u202efdp.exe', 'Payslip_fdp.exe'],
  ['Party 🎉 \ud83c.pdf', 'Party 🎉 _.pdf'],
])('%j is kept as %j', async (name, kept) => {
  expect(await saveFile('text', name as string)).toBe(`saved/${kept}`);
});

test('a saved file is opened; without a viewer the user is told', async () => {
  viewed.mockRejectedValueOnce(new Error('No activity'));
  await openFile((await saveFile('a,b', 'StatusList.csv'))!);
  await openFile('saved/missing.csv');
  expect(viewed.mock.calls).toEqual([['saved/StatusList.csv', 'text/csv']]);
  expect(told()).toEqual(['Supporting application not found on device. Please install and try again.']);
});

test('an upload gives the record of the document', async () => {
  expect(await uploadFile('TrainingURL', 'My bill.pdf', '/picked/1.pdf')).toMatchObject({
    FileName: 'My bill.pdf',
    DocumentId: 17,
    IsDocumentUploaded: true,
  });
  expect(sent.mock.calls[0][0]).toEqual({
    url: 'https://t/Document/Upload?createdBy=7',
    headers: { cookie: 's; Authorization=n' },
    address: '/picked/1.pdf',
    name: 'My bill.pdf',
    type: 'application/pdf',
  });
});

test('a form may call the file by another name', async () => {
  const file = { post: 'recruitment/upload', name: '../My bill.pdf', address: '/picked/1.pdf', field: 'filetoupload' };
  expect(await sendDocument({ base: 'TrainingURL', ...file })).toBe('17');
  expect(sent.mock.calls[0][0]).toMatchObject({ name: 'My bill.pdf', field: 'filetoupload' });
});

test('an upload finds out that the session has ended, as every call does', async () => {
  sent.mockResolvedValueOnce({ status: 401, text: '' });
  await expect(uploadFile('TrainingURL', '1.pdf', '/picked/1.pdf')).rejects.toMatchObject({ type: 'FAILURE' });
  expect([getUserInfo(), sent.mock.calls.length]).toEqual([null, 1]);
});

test.each([
  ['no such file', '/picked/9.pdf', undefined, 'File not found'],
  ['a kind that is not known', '/picked/2', undefined, 'File not found'],
  ['a refusal', '/picked/1.pdf', async () => ({ status: 413, text: '' }), 'Upload failed'],
  ['no answer', '/picked/1.pdf', async () => Promise.reject(new TypeError('Network')), 'Upload failed'],
  ['an answer that is no id', '/picked/1.pdf', async () => ({ status: 200, text: '<html>' }), 'Upload failed'],
  ['an answer without an id', '/picked/1.pdf', async () => ({ status: 200, text: 'null' }), 'Upload failed'],
])('an upload ends with words for the user: %s', async (_, address, result, message) => {
  if (result) sent.mockImplementationOnce(result);
  const name = address.split('/').pop()!;
  await expect(uploadFile('TrainingURL', name, address)).rejects.toThrow(message);
});
