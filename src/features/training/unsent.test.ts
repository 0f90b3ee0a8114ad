import { banners } from '@/core/messages';
import { failure, withStatus } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';
import { storage } from '@/platform/storage';

import * as services from './services';
import { readUnsent, send, sendAgain, sendUnsent } from './unsent';

jest.mock('./services');

const answer = (status: number, payload: unknown): ServiceResult =>
  withStatus({ type: 'SUCCESS', responseStatus: status, payload }, status);
const words = { Message: 'You have no place in this training.' };

const video = { kind: 'video', trainingId: 1, trainingName: 'Lifting', trainingDocumentId: 2, duration: '' } as const;

test.each([
  ['is recorded', answer(200, { Message: 'Saved.' }), 'sent', 0],
  ['was known already', answer(409, words), 'sent', 0],
  ['is refused by the firm', failure(403, words), 'told', 0],
  ['got an empty answer', answer(200, null), 'told', 1],
  ['got no answer', failure(0), 'told', 1],
])('a watched video that %s', async (_, result, outcome, waiting) => {
  const post = jest.mocked(services.PostOnlineTrainingCompletion);
  post.mockImplementation(async () => {
    if (result.type === 'FAILURE') throw result;
    return result;
  });
  const told = await send(video).then(
    () => 'sent',
    () => 'told',
  );
  expect(told).toBe(outcome);
  expect(await readUnsent()).toHaveLength(waiting);
});

test('a test that was handed in leaves only its notice, and is not sent again', async () => {
  jest.mocked(services.PostSubmitExamAnswer).mockResolvedValue(answer(200, words));
  jest.mocked(services.PostSubmitExamNotification).mockRejectedValue(failure(500));
  const test = {
    kind: 'test',
    trainingId: 3,
    trainingName: 'Lifting',
    assignmentId: 4,
    type: 5002,
    answers: [],
  } as const;
  await send({ ...test, answers: [] });
  await sendAgain({ ...test, answers: [] });
  expect(services.PostSubmitExamAnswer).toHaveBeenCalledTimes(1);
  expect((await readUnsent()).filter(({ trainingId }) => trainingId === 3).map(({ kind }) => kind)).toEqual(['notice']);
});

test('answers that a full device cannot keep are sent by the next try, and only once', async () => {
  const full = jest.spyOn(storage, 'set').mockRejectedValue(new Error('Full'));
  const post = jest.mocked(services.PostSubmitExamAnswer).mockReset().mockRejectedValueOnce(failure(0));
  post.mockResolvedValue(answer(409, words));
  const test = { ...video, kind: 'test', assignmentId: 4, type: 5001, answers: [] } as const;
  await expect(send({ ...test, answers: [] })).rejects.toBeDefined();
  for (let i = 0; i < 2; i++) await sendAgain({ ...test, answers: [] });
  expect(post).toHaveBeenCalledTimes(2);
  expect(banners.all().map(({ text }) => text)).toEqual([words.Message]); // they may not have been taken
  full.mockRestore();
});

test('what gets no answer does not hold up the rest', async () => {
  const post = jest.mocked(services.PostOnlineTrainingCompletion).mockRejectedValue(failure(0));
  for (const trainingDocumentId of [5, 6]) await send({ ...video, trainingDocumentId }).catch(() => {});
  post.mockImplementation(async (id) => (id === 5 ? Promise.reject(failure(0)) : answer(200, words)));
  await sendUnsent();
  expect((await readUnsent()).flatMap((one) => (one.kind === 'video' ? one.trainingDocumentId : []))).toEqual([5]);
});
