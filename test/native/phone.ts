import { Platform } from 'react-native';

/** What the system asks above the app: the texts of its buttons, and what their press does. */
interface Alert {
  title: string;
  text: string;
  buttons: Record<string, () => void>;
}

/** The phone around the app, as tests hold it in their hands. */
export const phone = {
  isAndroid: Platform.OS === 'android',
  isOnline: true,
  alerts: [] as Alert[],
  /** What is picked next where the phone asks for a day or a time. */
  moment: new Date(),
  /** The documents that were handed to a viewer. */
  viewed: [] as string[],
  /** All that outlives the app; a new phone has nothing. */
  memory: new Map<string, any>(),
};
