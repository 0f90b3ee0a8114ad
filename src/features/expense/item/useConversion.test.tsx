import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';

import { store } from '@/core/store';
import { onConnected } from '@/platform/network';

import { GetConvertedAmount } from '../services';
import type { ExpenseSummaryItem } from '../types';
import { emptyItem } from './expenseItem';
import { useConversion } from './useConversion';

jest.mock('../services', () => ({ GetConvertedAmount: jest.fn() }));
jest.mock('@/platform/network', () => ({ onConnected: jest.fn(() => () => {}) }));

function useItem() {
  const [form, setForm] = useState(emptyItem);
  const change = (part: any) => setForm((now): ExpenseSummaryItem => ({ ...now, ...part }));
  return { form, change, ...useConversion({ form, change }, '2026-Mar-02') };
}

test('a field that is open for want of a rate stays so while somebody types in it', async () => {
  jest.mocked(GetConvertedAmount).mockRejectedValueOnce({ type: 'FAILURE' });
  jest.mocked(GetConvertedAmount).mockResolvedValue({ type: 'SUCCESS', payload: { ConvertedRate: 1.15 } });
  const { result } = renderHook(useItem, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  const euro = { ReqCurrencyCodeId: 111, ReqCurrencyCodeText: 'EUR' };
  await act(async () => result.current.pickCurrency({ TxnCurrencyCodeId: 112, TxnCurrencyCodeText: 'GBP', ...euro }));
  expect(result.current.hasNoRate).toBe(true);
  act(() => result.current.change({ amountRequested: '11' }));
  await act(async () => jest.mocked(onConnected).mock.calls.forEach(([tell]) => tell()));
  expect(result.current).toMatchObject({ hasNoRate: true, form: { amountRequested: '11' } });
  act(() => result.current.spend('10'));
  await act(async () => result.current.pickCurrency({})); // the same one asks again
  expect(result.current).toMatchObject({ hasNoRate: false, form: { amountRequested: '11.5' } });
});
