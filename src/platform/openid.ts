import { Platform } from 'react-native';

interface OpenIdRequest {
  clientId: string;
  issuer: string;
  /** Where a phone comes back to the app; the page comes back to its own "/auth". */
  redirectUrl: string;
  scopes: string[];
  additionalParameters?: Record<string, string>;
}

/**
 * Lets the user sign in with the issuer in a browser window. The message of the rejection is "access_denied" when the
 * user refused, "null" when the window was closed, else what the issuer says: nothing when it gave no answer.
 */
export async function authorize(asked: OpenIdRequest): Promise<{ idToken: string }> {
  if (Platform.OS !== 'web') return authorizeIn(asked);
  if (!isSecureContext) throw new Error('Browsers allow this only at addresses that begin with "https://".');
  // Safari opens a window only while a press is dealt with, not after anything was fetched: that one is then filled.
  const opened = window.open('', windowName, 'width=500,height=650');
  try {
    return await authorizeIn(asked, opened);
  } finally {
    opened?.close();
  }
}

/** Another one for each page: the window of an earlier sign-in, whose page is gone, may have become this one. */
const windowName = `openid${Date.now()}`;

async function authorizeIn(asked: OpenIdRequest, opened?: Window | null) {
  const { AuthRequest, exchangeCodeAsync, fetchDiscoveryAsync, makeRedirectUri, TokenError } =
    await import('expo-auth-session');
  const refuse = (error: unknown) => {
    throw error instanceof TokenError ? error : new Error('', { cause: error });
  };
  const { clientId, scopes } = asked;
  const redirectUri = Platform.OS === 'web' ? makeRedirectUri({ path: 'auth' }) : asked.redirectUrl;
  const issuer = await fetchDiscoveryAsync(asked.issuer).catch(refuse);
  const { error_description: unknown } = issuer.discoveryDocument as { error_description?: string };
  if (unknown) throw new Error(unknown); // as a firm that is not there
  const request = new AuthRequest({ clientId, redirectUri, scopes, extraParams: asked.additionalParameters });

  if (opened?.closed) throw new Error('null');
  const answer = await request.promptAsync(issuer, { windowName });
  if (answer.type === 'error')
    throw answer.params.error === 'access_denied' ? new Error('access_denied') : answer.error;
  if (answer.type !== 'success') throw new Error('null');

  const { code } = answer.params;
  const extraParams = { code_verifier: request.codeVerifier ?? '' };
  const { idToken } = await exchangeCodeAsync({ clientId, redirectUri, code, extraParams }, issuer).catch(refuse);
  if (!idToken) throw new Error('The sign-in gave no id token.');
  return { idToken };
}
