import type { Sensor } from './biometrics';

/** The browser's own authenticator takes the sensor's part: it asks for the finger, the face or the device's code. */
export async function checkSensor(): Promise<Sensor> {
  const available = await globalThis.PublicKeyCredential?.isUserVerifyingPlatformAuthenticatorAvailable();
  return { available: Boolean(available), type: available ? 'Fingerprint' : '' };
}

/** Where the page remembers the key that the authenticator has made for it. */
const name = 'sensor-key';
let running: AbortController | undefined;

export async function authenticate(): Promise<void> {
  running = new AbortController();
  const { signal } = running;
  const challenge = crypto.getRandomValues(new Uint8Array(32));
  const kept = localStorage.getItem(name);
  try {
    if (kept) {
      const id = Uint8Array.from(atob(kept), (letter) => letter.charCodeAt(0));
      const allowCredentials = [{ type: 'public-key' as const, id }];
      await navigator.credentials.get({
        signal,
        publicKey: { challenge, allowCredentials, userVerification: 'required' },
      });
    } else {
      const created = await navigator.credentials.create({
        signal,
        publicKey: {
          challenge,
          rp: { name: 'Quorvane' },
          user: { id: new TextEncoder().encode(name), name: 'Quorvane', displayName: 'Quorvane' },
          pubKeyCredParams: [-7, -257].map((alg) => ({ type: 'public-key', alg })),
          authenticatorSelection: { authenticatorAttachment: 'platform', userVerification: 'required' },
        },
      });
      const { rawId } = created as PublicKeyCredential;
      localStorage.setItem(name, btoa(String.fromCharCode(...new Uint8Array(rawId))));
    }
  } catch (error) {
    throw new Error('Authentication failed. Please try again.', { cause: error });
  }
}

export async function stopAuthentication() {
  running?.abort();
}
