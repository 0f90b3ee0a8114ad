import { hide, preventAutoHideAsync } from 'expo-splash-screen';

// By itself it would go as soon as the app draws anything, which at first is an empty screen.
preventAutoHideAsync().catch(() => {}); // without a screen there is none

export const hideSplash = () => hide();
