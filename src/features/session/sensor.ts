import { log } from '@/core/log';
import { checkSensor } from '@/platform/biometrics';

/** The device's sensor for a finger or a face; nothing when there is none or it cannot be asked. */
export async function findSensor() {
  try {
    const sensor = await checkSensor();
    return sensor.available ? sensor : undefined;
  } catch (error) {
    log('The sensor cannot be asked', error);
  }
}
