import { File, Paths } from 'expo-file-system';
import { Networking } from 'react-native';

import { forgetFiles, keepFile, keptFile, sendFile, viewFile } from './files';
import { quickLook } from './quickLook';

jest.mock('./quickLook', () => ({ quickLook: jest.fn(async () => {}) }));
jest.mock('./base64', () => ({
  base64Of: async (content: Blob) => Buffer.from(await content.arrayBuffer()).toString('base64'),
}));
const { ExpoSharing, FileSystem } = globalThis.expo.modules;
const share = jest.spyOn(ExpoSharing, 'shareAsync');

const bill = { source: 'https://firm.test/1', name: 'Größe [1] 100%.pdf', type: 'application/pdf' };

test('a document of any name and size is kept whole, and sent with its name and no cookie but ours', async () => {
  const content = 'x'.repeat(3_000_000) + 'end';
  const address = await keepFile({ ...bill, content: new Blob([content]) });
  expect(new File(address).textSync()).toBe(content);
  expect(await keptFile(bill.source, bill.name)).toBe(address);

  const clear = jest.spyOn(Networking, 'clearCookies');
  const upload = jest.spyOn(FileSystem.FileSystemUploadTask.prototype, 'start').mockResolvedValue({ status: 200 });
  await sendFile({ ...bill, address, url: 'https://firm.test', headers: {} });
  expect(upload.mock.calls).toEqual([
    ['https://firm.test', expect.objectContaining({ name: bill.name }), expect.anything()],
  ]);
  expect(clear.mock.invocationCallOrder[0]).toBeLessThan(upload.mock.invocationCallOrder[0]);
});

test.each([
  ['is shown', 'application/pdf', true, false],
  ['that the viewer refuses is offered to other apps', 'application/zip', true, true],
  ['of an unknown kind is only offered, since it may be a page with scripts', '*/*', false, true],
])('on iPhones a document %s', async (_, type, isTried, isShared) => {
  jest.clearAllMocks();
  if (isTried && isShared) jest.mocked(quickLook).mockRejectedValueOnce(new Error('No preview'));
  await viewFile('/cache/a', type);
  expect(quickLook).toHaveBeenCalledTimes(Number(isTried));
  expect(share).toHaveBeenCalledTimes(Number(isShared));
});

test('nothing that was opened, picked or made smaller is left', async () => {
  const paths = ['ImagePicker/1.jpeg', 'DocumentPicker/2.pdf', '3.mp4', 'http-cache/4'];
  const files = paths.map((path) => new File(Paths.cache, path));
  files.forEach((file) => file.create({ intermediates: true }));
  await forgetFiles();
  expect(files.map(({ exists }) => exists)).toEqual([false, false, false, true]);
});
