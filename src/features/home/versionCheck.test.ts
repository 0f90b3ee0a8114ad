import { readDevice, writeDevice } from '@/core/deviceStore';
import { store, updateOrganization } from '@/core/store';
import type { Organization } from '@/core/types';
import { ask } from '@/platform/dialog';

import { checkMobileAppVersion, isNewer } from './versionCheck';

jest.mock('@/platform/dialog', () => ({ ask: jest.fn() }));
jest.mock('@/platform/device', () => ({ platformName: 'Android', appVersion: '2.9.10' }));

test.each([
  ['3.0.0', '2.9.10', true],
  ['2.0.10', '2.0.9', true],
  ['2.0.10', '2.1.0', false],
  ['2.1', '2.1.0', false],
  ['2.1.1', '2.1', true],
])('%s is newer than %s: %s', (version, installed, expected) => {
  expect(isNewer(version, installed)).toBe(expected);
});

const all = ['Update', "Don't Show", 'Cancel'];

test.each<[latest: string, isForced: boolean, refused: string, isAvailable: boolean, buttons: string[]]>([
  ['', false, '', false, []],
  ['2.9.9', true, '', false, []],
  ['3.0.0', false, '', true, all],
  ['3.0.0', false, '300', true, []],
  ['3.0.1', false, '300', true, all],
  ['3.0.0', true, '300', true, ['Update']],
])('latest "%s", forced: %s, refused "%s"', async (latest, ShouldForceUpdate, refused, isAvailable, buttons) => {
  jest.mocked(ask).mockClear();
  store.dispatch(updateOrganization({ LatestAndroidVersion: latest, ShouldForceUpdate } as Organization));
  await writeDevice('DontShowVersion', refused);
  expect(await checkMobileAppVersion()).toBe(isAvailable);
  const offered = jest.mocked(ask).mock.calls.flatMap(([question]) => question.buttons);
  expect(offered.map(({ text }) => text)).toEqual(buttons);

  offered[1]?.onPress?.();
  if (offered[1]) expect(await readDevice('DontShowVersion')).toBe(latest.replaceAll('.', ''));
});
