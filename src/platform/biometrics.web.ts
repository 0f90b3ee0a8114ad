import type { Sensor } from './biometrics';

export async function checkSensor(): Promise<Sensor> {
  return { available: false, type: '' };
}

export async function authenticate(_prompt: string): Promise<void> {
  throw new Error('Authentication failed. Please try again.');
}

export async function stopAuthentication() {}
