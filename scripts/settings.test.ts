import { faultsOf, keysIn } from './settings';

const page = { platform: 'web', dev: false };
const phone = { platform: 'android', dev: false };
const good = {
  EXPO_PUBLIC_BASE_SERVICE_URL: 'https://services.test/validation/api/',
  EXPO_PUBLIC_BUILT_IN_FIRMS: '[{"CustomerNumber": 100, "RootURL": "https://firm.test/"}]',
  EXPO_PUBLIC_PASSWORD_SECRET_KEY: '/qu$iet#maple',
  EXPO_PUBLIC_NODE_ENCRYPTION_KEY: 'amber-cloud-piano',
  EXPO_PUBLIC_AZURE_FACE_URL: 'https://faces.test/',
  EXPO_PUBLIC_GEOCODING_URL: 'https://maps.test/',
  EXPO_PUBLIC_MAP_TILES_URL: 'https://tiles.test/{z}/{x}/{y}.png',
  EXPO_PUBLIC_MAP_CREDIT: '© <a href="https://tiles.test">Tiles</a>',
  EXPO_PUBLIC_OFFICE365_ISSUER: 'https://accounts.test/tenant_id/v2.0',
  EXPO_PUBLIC_GO_TO_MEETING_URL: 'https://gotomeeting.test/',
  EXPO_PUBLIC_GO_TO_MEETING_OAUTH_URL: 'https://gotomeeting.test/',
  EXPO_PUBLIC_MS_TEAMS_OAUTH_URL: 'https://accounts.test/Tenant_id/',
  EXPO_PUBLIC_MS_GRAPH_URL: 'https://graph.test/',
  EXPO_PUBLIC_ZOOM_URL: 'https://zoom.test/',
  EXPO_PUBLIC_APP_STORE_ID: '987654321',
};

test('nothing is wrong with what can work', () => {
  expect(faultsOf(good, phone)).toEqual([]);
  expect(faultsOf({ ...good, EXPO_PUBLIC_ZOOM_URL: '/zoom/' }, page)).toEqual([]);
  expect(faultsOf({ ...good, EXPO_PUBLIC_ZOOM_URL: 'http://192.168.0.7/' }, { ...phone, dev: true })).toEqual([]);
});

test.each<[name: string, value: string | undefined, fault: string, build?: typeof page]>([
  ['PASSWORD_SECRET_KEY', undefined, 'is missing'],
  ['BASE_SERVICE_URL', 'firm.test/api/', 'must be an address that begins with "https://"'],
  ['BASE_SERVICE_URL', 'https:/firm.test/api/', 'must be an address that begins with "https://"'],
  ['BASE_SERVICE_URL', 'https://firm.test/api', 'must end with "/"'],
  ['BASE_SERVICE_URL', 'http://firm.test/api/', 'must begin with "https://": phones', phone],
  ['BASE_SERVICE_URL', 'http://firm.test/api/', 'must begin with "https://": phones'],
  ['MAP_CREDIT', '© <a href="https://tiles.example">Tiles</a>', 'still has an address of the example'],
  ['BASE_SERVICE_URL', '/api/', 'must be an address that begins with "https://"', phone],
  ['MAP_TILES_URL', 'https://firm.test/{z}/{x}/y', 'must hold "{z}", "{x}" and "{y}"'],
  ['OFFICE365_ISSUER', 'https://firm.test/tenant/v2.0', 'must hold "tenant_id"'],
  ['OFFICE365_ISSUER', 'https://firm.test/tenant_id/v2.0/', 'must not end with "/"'],
  ['MS_TEAMS_OAUTH_URL', 'https://firm.test/tenant_id/', 'must hold "Tenant_id"'],
  ['APP_STORE_ID', 'id123', 'must be a number'],
  ['APP_STORE_ID', '1234567890', 'still is the number of the example'],
  ['BUILT_IN_FIRMS', "[{'CustomerNumber': 100}]", 'is not valid JSON'],
  ['BUILT_IN_FIRMS', '{}', 'must be a list'],
  ['BUILT_IN_FIRMS', '[{"RootURL": "https://firm.test"}]', 'has a firm without a "CustomerNumber"'],
  ['BUILT_IN_FIRMS', '[{"CustomerNumber": 100, "RootURL": "firm.test"}]', 'has a firm whose "RootURL" must be'],
])('%s = %s: %s', (name, value, fault, build = page) => {
  const faults = faultsOf({ ...good, [`EXPO_PUBLIC_${name}`]: value }, build);
  expect(faults).toEqual([expect.stringContaining(`EXPO_PUBLIC_${name} ${fault}`)]);
});

test.each([
  ['qu$iet#maple', 'qu$iet#maple'],
  ['  plain  # the services have it too', 'plain'],
  [`'qu$iet # "maple"' # the services have it too`, 'qu$iet # "maple"'],
  ['~`!@#$%^&*()-_=+[{]}\\|;:\'",<.>/?', '~`!@#$%^&*()-_=+[{]}\\|;:\'",<.>/?'],
])('the key %s in .env is %s', (written, key) => {
  const text = `EXPO_PUBLIC_ZOOM_URL=x\nEXPO_PUBLIC_PASSWORD_SECRET_KEY=${written}\r\nOTHER=y\n`;
  expect(keysIn(text)).toEqual({ EXPO_PUBLIC_PASSWORD_SECRET_KEY: key });
});
