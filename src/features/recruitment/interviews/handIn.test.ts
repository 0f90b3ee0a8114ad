import { failure } from '@/core/sending/result';
import { createSteps } from '@/core/sending/steps';

import { createHandIn } from './handIn';
import { getCandidateInterview, saveFeedback } from './services';

jest.mock('./services');

const answer = (payload: unknown) => ({ responseStatus: 200, type: 'SUCCESS', payload }) as any;

test.each([
  ['FeedbackPending', 2],
  ['Completed', 1],
  ['Approved', 1], // by a recruiter, before the panel has tried again
])('after a lost answer, an interview that is %s now was sent %i times', async (InterviewStatus, times) => {
  jest.mocked(saveFeedback).mockReset().mockRejectedValueOnce(failure(0)).mockResolvedValue(answer('Stored.'));
  jest.mocked(getCandidateInterview).mockResolvedValue(answer([{ InterviewStatus }]));
  const handIn = createHandIn(createSteps());
  const submit = () => handIn({ interview: {}, mappingId: 1, final: {}, missing: 'Not yet' } as any);
  await expect(submit()).rejects.toMatchObject({ payload: { Message: 'Not yet' } });
  await submit();
  expect(saveFeedback).toHaveBeenCalledTimes(times);
});
