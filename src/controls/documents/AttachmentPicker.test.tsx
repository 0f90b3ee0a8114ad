import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { banners } from '@/core/messages';
import { store, updateUserConfiguration } from '@/core/store';
import { ask } from '@/platform/dialog';
import * as pickedFile from '@/platform/pickedFile';
import * as pickers from '@/platform/pickers';

import { AttachmentPicker } from './AttachmentPicker';
import { arrDocumentExts, arrImageExts, arrVideoExts } from './attachments';

jest.mock('@/platform/dialog', () => ({ ask: jest.fn() }));
jest.mock('@/platform/pickers', () => ({ allowsCamera: jest.fn(), pickMedia: jest.fn(), pickDocument: jest.fn() }));
jest.mock('@/platform/pickedFile', () => ({
  sizeOf: jest.fn(async () => 500),
  readBase64: jest.fn(async () => 'QUJD'),
  compressVideo: jest.fn(async () => 'file:///small.mp4'),
}));
const { allowsCamera, pickMedia, pickDocument } = jest.mocked(pickers);
const { compressVideo, readBase64, sizeOf } = jest.mocked(pickedFile);

const all = [...arrDocumentExts, ...arrImageExts, ...arrVideoExts];

/** What the form gets, or else what the user is told, after a press on the field and on one of the choices. */
async function attach(allowedExts: string[], choice?: string, props = {}) {
  const onSelect = jest.fn();
  render(<AttachmentPicker allowedExts={allowedExts} onSelect={onSelect} {...props} />);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Upload Document' })));
  if (choice) await act(async () => fireEvent.press(screen.getByRole('button', { name: choice })));
  const told = banners.all().map((banner) => banner.text);
  banners.all().forEach(banners.remove);
  screen.unmount();
  return onSelect.mock.calls[0]?.[0] ?? told.join();
}

test('what the form takes decides what the user can choose from', async () => {
  await attach(arrImageExts);
  await attach([...arrImageExts, 'ppt']);
  expect(jest.mocked(ask).mock.calls.map(([question]) => question.buttons.map((button) => button.text))).toEqual([
    ['Open Photo Camera', 'Open Photos', 'Cancel'],
    ['Open Photo Camera', 'Open Photos', 'Select Document', 'Cancel'],
  ]);
  render(<AttachmentPicker allowedExts={all} onSelect={jest.fn()} />);
  fireEvent.press(screen.getByRole('button'));
  for (const text of ['Open Photo Camera', 'Open Photos', 'Open Video Camera', 'Open Videos', 'Select Document']) {
    expect(screen.getByRole('button', { name: text })).toBeVisible();
  }
});

const wrongDocument = 'Please select valid document type.';
const wrongFile = 'Please select valid file type.';

test.each([
  ['REPORT.PDF', 4_096_000, arrDocumentExts, { name: 'REPORT.PDF', size: 4_096_000, uri: 'file:///x', data: 'QUJD' }],
  ['a.pdf', 4_096_001, arrDocumentExts, 'Maximum file size is 4 MB.'],
  ['a.xlsx', 1, ['doc', 'docx', 'pdf'], wrongDocument],
  ['slides.pptx', 1, [...arrDocumentExts, 'pptx'], expect.objectContaining({ name: 'slides.pptx' })],
  ['report', 1, arrDocumentExts, wrongFile],
  ['../../a.pdf', 1, arrDocumentExts, expect.objectContaining({ name: 'a.pdf' })],
  ['C:\\notes\\a.pdf', 1, arrDocumentExts, expect.objectContaining({ name: 'a.pdf' })],
])('the document %s of %d bytes', async (name, size, allowed, expected) => {
  pickDocument.mockResolvedValue({ name, size, uri: 'file:///x' });
  expect(await attach(allowed)).toEqual(expected);
});

test.each([
  ['nothing was picked', () => pickDocument.mockResolvedValue(undefined), 'Document import failed. Please try again.'],
  [
    'the file is empty',
    () => {
      pickDocument.mockResolvedValue({ name: 'a.pdf', size: 0, uri: 'file:///x' });
      sizeOf.mockResolvedValueOnce(0);
    },
    'The selected file is empty.',
  ],
  ['the picker failed', () => pickDocument.mockRejectedValue(new Error('No space')), 'No space'],
  [
    'the file cannot be read',
    () => {
      pickDocument.mockResolvedValue({ name: 'a.pdf', size: 1, uri: 'file:///x' });
      readBase64.mockRejectedValueOnce(new Error('gone'));
    },
    'Document import failed. Please try again.',
  ],
])('when %s the user is told', async (_case, prepare, expected) => {
  prepare();
  expect(await attach(arrDocumentExts)).toBe(expected);
});

test.each([
  [
    { name: 'IMG_1', type: 'image/jpeg', size: 9 },
    { name: 'IMG_1.jpeg', size: 9, uri: 'file:///x' },
  ],
  [
    { name: 'IMG_1.HEIC', type: 'image/heic', uri: 'file:///copy.jpeg' },
    { name: 'IMG_1.jpeg', size: 500, uri: 'file:///copy.jpeg' },
  ],
  [{ name: 'a.png', type: 'image/png', size: 5_000_000 }, 'Maximum file size is 4.096 MB.'],
  [{ name: 'a.gif', type: 'image/gif', size: 9 }, wrongFile],
  [{ name: 'a.pdf', type: 'application/pdf', size: 9 }, wrongFile],
])('the photo %j', async (asset, expected) => {
  pickMedia.mockResolvedValue({ uri: 'file:///x', ...asset });
  expect(await attach(all, 'Open Photos')).toEqual(expected);
});

test('the camera is opened only when the user allows it', async () => {
  allowsCamera.mockResolvedValueOnce(false).mockRejectedValueOnce(new Error('busy'));
  pickMedia.mockClear();
  expect(await attach(all, 'Open Photo Camera')).toBe('Camera permission denied.');
  expect(await attach(all, 'Open Video Camera')).toBe('Failed to get Camera permission.');
  expect(pickMedia).not.toHaveBeenCalled();
});

test.each([
  ['made smaller', async () => 'file:///small.mp4', 500, { name: 'a.mp4', size: 500, uri: 'file:///small.mp4' }],
  ['left as it is', () => Promise.reject(new Error('codec')), 0, { name: 'a.mp4', size: 900, uri: 'file:///x' }],
  ['still too large', async () => 'file:///small.mp4', 102_400_001, 'Maximum file size is 102.4 MB.'],
  ['unreadable', async () => 'file:///small.mp4', 0, 'Could not get the video file size.'],
])('a video that is %s: the form hears when the compression begins and ends', async (_case, end, size, expected) => {
  const heard: unknown[] = [];
  const hear = (value: unknown) => heard.push(value);
  compressVideo!.mockImplementationOnce((_uri, onProgress) => {
    [0.01, 0.29, 0.374].forEach(onProgress);
    return end();
  });
  sizeOf.mockResolvedValue(size);
  pickMedia.mockResolvedValue({ uri: 'file:///x', name: 'a.mp4', type: 'video/mp4', size: 900 });
  expect(await attach(all, 'Open Videos', { onPopupVisible: hear, onProgress: hear })).toEqual(expected);
  expect(heard).toEqual([true, 29, 37, false]);
});

test('the firm can set the limit for all files', async () => {
  store.dispatch(updateUserConfiguration({ Common: { MaxImportDocumentSize: 10_000_000 } }));
  pickDocument.mockResolvedValue({ name: 'a.pdf', size: 9_000_000, uri: 'file:///x' });
  expect(await attach(arrDocumentExts)).toMatchObject({ size: 9_000_000 });
  sizeOf.mockResolvedValue(20_000_000);
  expect(await attach(all, 'Open Videos')).toBe('Maximum file size is 10 MB.');
});
