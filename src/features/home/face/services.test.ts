import { exchange } from '@/platform/http';

import { getFaceIDWithImageURL } from './services';

jest.mock('@/platform/http', () => ({ exchange: jest.fn() }));

test('without a key of the firm nothing is sent, and the user is told why', async () => {
  await expect(getFaceIDWithImageURL('https://firm.example/photo.jpg')).rejects.toBe(
    'Azure subscription key not found. Please contact administrator.',
  );
  expect(exchange).not.toHaveBeenCalled();
});
