import { NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { LogBox, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { BusyOverlay } from '@/component/overlay/BusyOverlay';
import { DialogHost } from '@/component/overlay/DialogHost';
import { ErrorBoundary } from '@/component/screen/ErrorBoundary';
import { FlashBanner } from '@/component/overlay/FlashBanner';
import AppConstants from '@/core/AppConstants';
import { restoreDrafts } from '@/core/drafts';
import { navigationRef } from '@/core/navigationRef';
import { RootNavigation } from '@/core/RootNavigation';
import { openStore } from '@/core/savedStore';
import { store } from '@/core/store';
import { startOver } from '@/features/session/firmRecords';
import { untilActive } from '@/platform/appState';
import { onBrowserBack } from '@/platform/browserBack';
import { loadFonts } from '@/platform/fonts';
import { KeyboardProvider } from '@/platform/keyboard';
import { lockOrientation } from '@/platform/orientation';
import { hideSplash } from '@/platform/splash';

import { AppNavigator } from './AppNavigator';
import { startNotices } from './background/notices';

const { regularFont: regular, mediumFont: medium, boldFont: bold } = AppConstants;
const title = { formatter: () => 'Quorvane' };

// Screens hand functions to each other. That matters only to an app that saves which screens are open.
LogBox.ignoreLogs(['Non-serializable values were found']);
onBrowserBack(RootNavigation.goBack);

const prepared = (async () => {
  await untilActive();
  const fonts = loadFonts({ regular, medium, bold }).catch(() => {}); // the device's own font does as well
  await openStore();
  await restoreDrafts(); // now the device lets the app read
  if (!store.getState().customerNumber) startOver(); // it is stored last: with it, the rest of the firm is there
  await fonts;
})();

export function App() {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void untilActive().then(startNotices);
    lockOrientation();
    void prepared.then(() => setReady(true));
  }, []);
  useEffect(() => {
    if (ready) hideSplash();
  }, [ready]);

  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <KeyboardProvider>
          <StatusBar style="dark" />
          {ready && (
            <SafeAreaView style={styles.screen}>
              <ErrorBoundary>
                <NavigationContainer ref={navigationRef} documentTitle={title}>
                  <AppNavigator />
                </NavigationContainer>
              </ErrorBoundary>
            </SafeAreaView>
          )}
          <FlashBanner />
          <BusyOverlay />
          <DialogHost />
        </KeyboardProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppConstants.whiteColor } });
