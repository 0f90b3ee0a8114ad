/**
 * What the app is built with for development and tests: everything leads to the practice firm. Without a host, the
 * addresses are paths of the page's own server.
 */
export const appSettings = (host = '') => ({
  EXPO_PUBLIC_BASE_SERVICE_URL: `${host}/validation/api/`,
  EXPO_PUBLIC_BUILT_IN_FIRMS: JSON.stringify([
    { CustomerNumber: '100', RootURL: `${host}/vlm` },
    { CustomerNumber: 'ORV7', RootURL: `${host}/orvantek` },
  ]),
  EXPO_PUBLIC_PASSWORD_SECRET_KEY: 'quiet-maple-river',
  EXPO_PUBLIC_NODE_ENCRYPTION_KEY: 'amber-cloud-piano',
  EXPO_PUBLIC_AZURE_FACE_URL: `${host}/azure/`,
  EXPO_PUBLIC_GEOCODING_URL: `${host}/google/`,
  EXPO_PUBLIC_MAP_TILES_URL: `${host}/map/{z}/{x}/{y}`,
  EXPO_PUBLIC_MAP_CREDIT: '© City of Aarhaven',
  EXPO_PUBLIC_OFFICE365_ISSUER: `${host}/openid/tenant_id/v2.0`,
  EXPO_PUBLIC_GO_TO_MEETING_URL: `${host}/gotomeeting/`,
  EXPO_PUBLIC_GO_TO_MEETING_OAUTH_URL: `${host}/gotomeeting/`,
  EXPO_PUBLIC_MS_TEAMS_OAUTH_URL: `${host}/microsoft/Tenant_id/`,
  EXPO_PUBLIC_MS_GRAPH_URL: `${host}/graph/`,
  EXPO_PUBLIC_ZOOM_URL: `${host}/zoom/`,
  EXPO_PUBLIC_APP_STORE_ID: '0000000000',
  /** Lets tests open any screen. */
  EXPO_PUBLIC_PRACTICE: 'yes',
});
