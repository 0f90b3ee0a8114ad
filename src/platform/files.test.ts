import { shareAsync } from 'expo-sharing';
import { Networking } from 'react-native';

import { forgetFiles, keepFile, keptFile, sendFile, viewFile } from './files';
import { quickLook } from './quickLook';

const mockDisk = new Map<string, string>();
const mockSent = jest.fn();

jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: {},
  digestStringAsync: async () => 'hash',
  randomUUID: () => 'id',
}));
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));
jest.mock('./quickLook', () => ({ quickLook: jest.fn(async () => {}) }));
jest.mock('./base64', () => ({ base64Of: (content: Blob) => content.text() }));
jest.mock('expo-file-system', () => {
  class Place {
    uri: string;
    constructor(place: Place | string, name = '') {
      const start = typeof place === 'string' ? place : place.uri;
      this.uri = name ? `${start}/${name}` : start;
      // What Android takes for an address.
      if (/[^\w./:%()!~*'-]/.test(this.uri)) throw new Error(`Illegal character in ${this.uri}`);
    }
    paths = () => [...mockDisk.keys()].filter((path) => path.startsWith(this.uri));
    get exists() {
      return this.paths().length > 0;
    }
    get extension() {
      return /\.\w+$/.exec(this.uri)?.[0];
    }
    create() {}
    delete() {
      this.paths().forEach((path) => mockDisk.delete(path));
    }
    list = () => this.paths().map((path) => new Place(path));
    write(text: string) {
      mockDisk.set(this.uri, (mockDisk.get(this.uri) ?? '') + text);
    }
    copySync = ({ uri }: Place) => mockDisk.set(uri, mockDisk.get(this.uri)!);
    moveSync(to: Place) {
      this.copySync(to);
      this.delete();
    }
    async upload() {
      mockSent(decodeURIComponent(this.uri.split('/').pop()!));
      return { status: 200, body: '17' };
    }
  }
  return { File: Place, Directory: Place, Paths: { cache: new Place('file:///cache') }, UploadType: {} };
});

const bill = { source: 'https://firm.test/1', name: 'Größe [1] 100%.pdf', type: 'application/pdf' };

test('a document of any name and size is kept whole, and sent with its name and no cookie but ours', async () => {
  const content = 'x'.repeat(3_000_000) + 'end';
  const address = await keepFile({ ...bill, content: new Blob([content]) });
  expect(mockDisk.get(address)).toBe(content);
  expect(await keptFile(bill.source, bill.name)).toBe(address);

  const clear = jest.spyOn(Networking, 'clearCookies').mockImplementation((done) => done());
  await sendFile({ ...bill, address, url: 'https://firm.test', headers: {} });
  expect(mockSent.mock.calls).toEqual([[bill.name]]);
  expect(clear.mock.invocationCallOrder[0]).toBeLessThan(mockSent.mock.invocationCallOrder[0]);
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
  expect(shareAsync).toHaveBeenCalledTimes(Number(isShared));
});

test('nothing that was opened, picked or made smaller is left', async () => {
  const paths = ['ImagePicker/1.jpeg', 'DocumentPicker/2.pdf', '3.mp4', 'http-cache/4'];
  for (const path of paths) mockDisk.set(`file:///cache/${path}`, '');
  await forgetFiles();
  expect([...mockDisk.keys()]).toEqual(['file:///cache/http-cache/4']);
});
