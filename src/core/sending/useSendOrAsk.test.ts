import { act, renderHook } from '@testing-library/react-native';

import { ask } from '@/platform/dialog';

import { failure, withStatus } from './result';
import { useSendOrAsk } from './useSendOrAsk';

jest.mock('@/platform/dialog', () => ({ ask: jest.fn() }));

test('only what may have arrived is asked about before it is sent again', async () => {
  const { result } = renderHook(() => useSendOrAsk('sending', 'HR may have it.'));
  const done = withStatus({ type: 'SUCCESS', payload: 1 }, 200);
  const send = (about: string, answer: Promise<any>) =>
    act(() => result.current(() => answer, about).then(Boolean, () => 'failed'));
  jest.mocked(ask).mockImplementation(({ buttons }) => buttons[1].onPress!()); // "No"
  expect(await send('parking', Promise.reject(failure(0)))).toBe('failed');
  expect(await send('payslip', Promise.resolve(done))).toBe(true);
  expect(await send('pass', Promise.reject(failure(401)))).toBe('failed'); // the session has ended
  expect(await send('pass', Promise.resolve(done))).toBe(true);
  expect(ask).not.toHaveBeenCalled();
  expect(await send('parking', Promise.resolve(done))).toBe(false);
  expect(ask).toHaveBeenCalledTimes(1);
});
