// The device may start the app without a screen, to tell where the user is.
import './geofences';
import './tracking';

import { getRandomValues } from 'expo-crypto';

// Phones bring no random numbers, without which crypto-js does not encrypt: they have to be there before it loads.
globalThis.crypto ??= { getRandomValues } as Crypto;
