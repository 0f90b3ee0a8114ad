/*
 * Tests the two decisions at launch: which records to go on with when the services gave none, and
 * which screen comes first. Both functions get the state as arguments, so the cases build it by
 * hand and leave the store itself unchanged.
 */
import { encryptText } from '@/core/client/cipher';
import { failure } from '@/core/sending/result';
import { store, type StoreState } from '@/core/store';

import { recordsWithoutService, screenAfterLaunch } from './launch';

// Jest lifts this above the imports. That matters because the built-in firms are parsed while
// their module loads.
jest.mock('@/core/settings', () => ({
  settings: {
    passwordSecretKey: 'secret',
    builtInFirms: JSON.stringify([
      { CustomerNumber: '100', RootURL: 'https://vlm.test' },
      { CustomerNumber: 'ORV7', RootURL: 'https://orvantek.test', SurveyURL: 'https://survey.test/api/' },
      { CustomerNumber: 3, RootURL: 'https://third.test/' },
    ]),
  },
}));

describe('the records to go on with when the services did not give them', () => {
  // The one failure in the table that makes stored records unusable: a 400 whose payload is an
  // object with a Message. A 403 with a page as its payload still keeps them.
  const refused = failure(400, { Message: 'Customer number is invalid.' });
  const stored = { organization: { NickName: 'STORED' }, userConfig: { HomeScreen: {} } };

  // The last column is the NickName expected, or undefined for no records. Built-in numbers must
  // match exactly, so " 100" and "orv7" find nothing once refused.
  test.each<[what: string, customerNumber: string, failure: unknown, records: string | undefined]>([
    ['no answer', '2480', failure(0), 'STORED'],
    ['a service that fails', '2480', failure(503), 'STORED'],
    ['an answer that cannot be read', '2480', new SyntaxError(), 'STORED'],
    ['a morning on which everybody starts at once', '2480', failure(429), 'STORED'],
    ['a page in the place of an answer', '2480', failure(404, '<html>'), 'STORED'],
    ['an empty answer', '2480', failure(200, null), 'STORED'],
    ['a guard on the way', '2480', failure(403, '<html>'), 'STORED'],
    ['a refused number', '2480', refused, undefined],
    ['no answer for a built-in firm', '100', failure(0), 'VLM'],
    ['a refused built-in firm', 'ORV7', refused, 'ORVANTEK'],
    ['a built-in number written differently', ' 100', refused, undefined],
    ['a built-in number in other letters', 'orv7', refused, undefined],
  ])('%s (%s)', (_, customerNumber, reason, nickName) => {
    // The cast is needed because the stored records are mere fragments, just enough to be
    // recognised.
    const state = { ...store.getState(), ...stored, customerNumber } as StoreState;
    expect(recordsWithoutService(state, reason)?.organization.NickName).toBe(nickName);
  });

  test('a built-in firm has all addresses, chat and options of its own', () => {
    const of = (customerNumber: string) => recordsWithoutService({ ...store.getState(), customerNumber }, failure(0))!;
    // SurveyURL follows from the node address, and SocketURL is that address cut after the host.
    expect(of('100').organization).toMatchObject({
      BaseURL: 'https://vlm.test/WebAPI/api/',
      SurveyURL: 'https://vlm.test/node/api/',
      SocketURL: 'https://vlm.test',
      LogoURL: 'https://vlm.test/Images/100/Icons/Logo.png',
    });
    // An address given by the build wins over the derived one.
    expect(of('ORV7').organization.SurveyURL).toBe('https://survey.test/api/');
    expect(of('ORV7').userConfig.ChatScreen?.isEnabled).toBe(false);
    expect(of('ORV7').tneConfig).toBe(of('100').tneConfig);
    // The build gives the number 3, which matches as text. The slash at the end of its address is
    // dropped before the path is added, and having no nickname of its own it gets VLM's
    // configurations.
    expect(of('3')).toMatchObject({
      organization: { BaseURL: 'https://third.test/WebAPI/api/' },
      userConfig: of('100').userConfig,
      tneConfig: of('100').tneConfig,
    });
  });
});

// An enabled lock leads to WelcomeBack if a sensor or a password can open it, and otherwise to
// signing in again. Without a stored status, a sensor leads to the offer.
test.each<[userId: string, password: string, sensor: boolean, unlock: string | undefined, screen: string]>([
  ['', '', true, 'ENABLED', 'Authentication'],
  ['u7', 'p', true, undefined, 'FingerPrint'],
  ['u7', '', true, 'ENABLED', 'WelcomeBack'],
  ['u7', 'p', true, 'DISABLED', 'Application'],
  ['u7', 'p', false, undefined, 'Application'],
  ['u7', 'p', false, 'DISABLED', 'Application'],
  ['u7', 'p', false, 'ENABLED', 'WelcomeBack'],
  ['u7', '', false, 'ENABLED', 'Authentication'],
])('the user "%s" with the password "%s", sensor %s, unlock %s: %s', (UserID, password, hasSensor, status, screen) => {
  const userInfo = { UserID, UserPassword: encryptText(password) } as StoreState['userInfo'];
  // An undefined status leaves out the whole record, as on a device where nothing was stored.
  expect(screenAfterLaunch(userInfo, { hasSensor, unlock: status ? { status } : undefined })).toBe(screen);
});
