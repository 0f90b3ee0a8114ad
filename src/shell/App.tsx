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
import { navigationRef, RootNavigation } from '@/core/RootNavigation';
import { restoreStore } from '@/core/savedStore';
import { store } from '@/core/store';
import { onBrowserBack } from '@/platform/browserBack';
import { loadFonts } from '@/platform/fonts';
import { KeyboardProvider } from '@/platform/keyboard';
import { hideSplash } from '@/platform/splash';

import { AppNavigator } from './AppNavigator';
import { startNotices } from './notices';
import './tracking';

const { regularFont: regular, mediumFont: medium, boldFont: bold } = AppConstants;
const title = { formatter: () => 'Quorvane' };

// Screens hand functions to each other. That matters only to an app that saves which screens are open.
LogBox.ignoreLogs(['Non-serializable values were found']);
onBrowserBack(RootNavigation.goBack);

export function App() {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void startNotices();
    const fonts = loadFonts({ regular, medium, bold }).catch(() => {}); // the device's own font does as well
    void Promise.all([fonts, restoreStore()]).then(() => setReady(true));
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
