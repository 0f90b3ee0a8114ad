import { origin } from '@/platform/origin';

/**
 * What is fixed when the app is built. Each value is written out in full, since the build puts the values in by
 * exactly these names. `firm/app-settings.mjs` fills them for development and tests.
 */
const given = {
  /** The customer-validation service. */
  baseServiceURL: process.env.EXPO_PUBLIC_BASE_SERVICE_URL,
  /** The service hosts of the firms that the app knows by itself, as JSON: see features/session/builtInFirms. */
  builtInFirms: process.env.EXPO_PUBLIC_BUILT_IN_FIRMS,
  passwordSecretKey: process.env.EXPO_PUBLIC_PASSWORD_SECRET_KEY,
  nodeEncryptionKey: process.env.EXPO_PUBLIC_NODE_ENCRYPTION_KEY,
  azureFaceURL: process.env.EXPO_PUBLIC_AZURE_FACE_URL,
  geocodingURL: process.env.EXPO_PUBLIC_GEOCODING_URL,
  /** The ground of the page's maps, in squares: with "{z}", "{x}" and "{y}" where their numbers go. */
  mapTilesURL: process.env.EXPO_PUBLIC_MAP_TILES_URL,
  /** Whose ground it is, as the maps have to say; HTML, since most want a link. */
  mapCredit: process.env.EXPO_PUBLIC_MAP_CREDIT,
  /** With "tenant_id" where the firm's tenant goes. */
  office365Issuer: process.env.EXPO_PUBLIC_OFFICE365_ISSUER,
  goToMeetingURL: process.env.EXPO_PUBLIC_GO_TO_MEETING_URL,
  goToMeetingOAuthURL: process.env.EXPO_PUBLIC_GO_TO_MEETING_OAUTH_URL,
  /** With "Tenant_id" where the firm's tenant goes. */
  msTeamsOAuthURL: process.env.EXPO_PUBLIC_MS_TEAMS_OAUTH_URL,
  msGraphURL: process.env.EXPO_PUBLIC_MS_GRAPH_URL,
  zoomURL: process.env.EXPO_PUBLIC_ZOOM_URL,
  appStoreId: process.env.EXPO_PUBLIC_APP_STORE_ID,
};

type Settings = Record<keyof typeof given, string>;

/** On the page an address may be a path of the page's own server. */
const complete = (name: string, value: string) =>
  value.startsWith('/') && /URL$|Issuer$/.test(name) ? origin + value : value;

export const settings = Object.fromEntries(
  Object.entries(given).map(([name, value]) => [name, complete(name, value ?? '')]),
) as Settings;
