import * as LocalAuthentication from 'expo-local-authentication';
import { Platform } from 'react-native';

export interface Sensor {
  available: boolean;
  /** What the sensor reads; a name with "face" in it means the face. */
  type: string;
}

export async function checkSensor(): Promise<Sensor> {
  const none = { available: false, type: '' };
  if (!(await LocalAuthentication.isEnrolledAsync())) return none;
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
  if (types.includes(LocalAuthentication.AuthenticationType.FINGERPRINT))
    return { available: true, type: 'Fingerprint' };
  return types.length ? { available: true, type: 'Face ID' } : none;
}

const reasons: Partial<Record<LocalAuthentication.LocalAuthenticationError, string>> = {
  user_cancel: 'You have cancelled the authentication.',
  user_fallback: 'You have cancelled the authentication.', // to enter the password
  lockout: 'Too many attempts. Please try again later.',
  timeout: 'No answer in time. Please try again.',
};

/** Resolves when the finger or the face was recognised and rejects with an error to show when not. */
export async function authenticate(prompt: string): Promise<void> {
  // On some Androids a photo of the face does: that counts only for who has set up nothing better.
  const level = await LocalAuthentication.getEnrolledLevelAsync();
  const isStrong = level === LocalAuthentication.SecurityLevel.BIOMETRIC_STRONG;
  const result = await LocalAuthentication.authenticateAsync({
    promptMessage: prompt,
    disableDeviceFallback: true, // the device's code must not open what the finger protects
    biometricsSecurityLevel: isStrong ? 'strong' : 'weak',
  });
  if (!result.success) throw new Error(reasons[result.error] ?? 'Authentication failed. Please try again.');
}

/** Ends an authentication that is under way. iOS lets only its user do that. */
export async function stopAuthentication() {
  if (Platform.OS === 'android') await LocalAuthentication.cancelAuthenticate();
}
