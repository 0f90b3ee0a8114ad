import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { emitEvent } from '@/core/events';
import { store } from '@/core/store';

import { GetConversationList } from './services';
import { useConversations } from './useConversations';

jest.mock('./services');
const row = { Employeeid: 2, EmployeeName: 'Tobias', Time: '2026-03-16T09:11:00Z' };

test('the conversations stay when the firm has nothing to say later', async () => {
  jest.mocked(GetConversationList).mockResolvedValue({ type: 'SUCCESS', payload: [row] } as any);
  const { result } = renderHook(() => useConversations(), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  await act(async () => {});
  expect(result.current.rows).toEqual([row]);
  for (const data of [null, undefined]) {
    await act(async () => emitEvent('chat ConversationList', { response: { data } }));
    expect(result.current.rows).toEqual([row]);
  }
});
