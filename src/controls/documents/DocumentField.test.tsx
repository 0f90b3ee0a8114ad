import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { uploadFile } from '@/core/files';
import { banners } from '@/core/messages';
import { failure, withStatus } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';
import { ask } from '@/platform/dialog';
import { pickDocument } from '@/platform/pickers';

import { DocumentField } from './DocumentField';

jest.mock('@/core/files', () => ({ uploadFile: jest.fn(), downloadFile: jest.fn() }));
jest.mock('@/platform/dialog', () => ({ ask: jest.fn() }));
jest.mock('@/platform/pickers', () => ({ pickDocument: jest.fn() }));
jest.mock('@/platform/pickedFile', () => ({ sizeOf: async () => 1, readBase64: async () => '' }));

const answer = (payload: unknown, status = 200): ServiceResult => withStatus({ type: 'SUCCESS', payload }, status);
const names = () => screen.queryAllByRole('button', { name: /^Delete/ }).map((bin) => bin.props.accessibilityLabel);

interface Calls {
  link?: () => Promise<ServiceResult>;
  remove?: () => Promise<ServiceResult>;
}

function Form(calls: Calls) {
  const [documents, setDocuments] = useState<{ FileName: string; DocumentId: any }[]>([
    { FileName: 'old.pdf', DocumentId: 7 },
  ]);
  const remove = calls.remove ?? (async () => answer(true));
  return (
    <DocumentField
      base="TrainingURL"
      allowedExts={['pdf']}
      value={documents}
      onChange={setDocuments}
      link={calls.link}
      remove={remove}
    />
  );
}

function show(calls: Calls) {
  banners.all().forEach(banners.remove);
  render(<Form {...calls} />);
}
const told = () => banners.all().map((banner) => banner.text);

test.each<[string, Calls['link'], string[], string[]]>([
  ['uploaded', undefined, ['Delete old.pdf', 'Delete new.pdf'], []],
  ['tied to its record', async () => answer({}), ['Delete old.pdf', 'Delete new.pdf'], []],
  [
    'refused by its record',
    async () => answer({ Message: 'Already booked' }, 409),
    ['Delete old.pdf'],
    ['Already booked'],
  ],
])('a document that was %s', async (_case, link, listed, expected) => {
  jest.mocked(pickDocument).mockResolvedValue({ name: 'new.pdf', size: 1, uri: 'file:///new.pdf' });
  jest.mocked(uploadFile).mockResolvedValue({ FileName: 'new.pdf', DocumentId: 8 } as any);
  show({ link });
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Select document to upload' })));
  expect([names(), told()]).toEqual([listed, expected]);
});

test.each<[string, Calls['remove'], string[], string[]]>([
  ['deleted', async () => answer(true), [], []],
  ['not there to delete', async () => answer(false), ['Delete old.pdf'], ['Error in deleting document.']],
  [
    'kept by the service',
    async () => Promise.reject(failure(500, { Message: 'Closed' })),
    ['Delete old.pdf'],
    ['Closed'],
  ],
])('a document that is %s, after a question', async (_case, remove, listed, expected) => {
  show({ remove });
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Delete old.pdf' })));
  expect(names()).toEqual(['Delete old.pdf']);
  await act(async () => jest.mocked(ask).mock.lastCall![0].buttons[0].onPress!());
  expect([names(), told()]).toEqual([listed, expected]);
});
