/*
 * Checks that addresses beginning with a service's base move to the organization held in the
 * store, and that others pass unchanged.
 */
import { isOnline } from '@/platform/network';

import AppConstants from '../AppConstants';
import { banners } from '../messages';
import { processURL } from './processURL';
import { store, updateOrganization } from '../store';
import type { Organization } from '../types';

jest.mock('@/platform/network', () => ({ isOnline: jest.fn(async () => true) }));

const { NodeURL, SurveyUrl } = AppConstants;
const organization = { NodeURL: 'https://firm.test/node/', SurveyURL: 'https://firm.test/survey/' } as Organization;

test.each([
  [`${NodeURL}Get?CustomerId=7`, organization, 'https://firm.test/node/Get?CustomerId=7'],
  [`${SurveyUrl}all`, organization, 'https://firm.test/survey/all'],
  ['https://face.test/detect', organization, 'https://face.test/detect'],
  [`${NodeURL}Get`, null, `${NodeURL}Get`],
])('%s leads to the firm', async (url, firm, expected) => {
  // The store is shared between rows, so each sets its own organization; with null the address
  // keeps its base.
  store.dispatch(updateOrganization(firm));
  expect(await processURL(url)).toBe(expected);
});

test.each([async () => false, async () => Promise.reject(new Error())])('nothing goes out offline', async (answer) => {
  // Replaces one answer, after which the online default returns. A failed network check counts as
  // offline, like false.
  jest.mocked(isOnline).mockImplementationOnce(answer);
  // The rejection carries no value; the banner tells the user.
  await expect(processURL('https://face.test')).rejects.toBeUndefined();
  expect(banners.first()?.text).toBe('Your device is offline. Please connect to internet and retry.');
});
