import { NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import AppConstants from '@/core/AppConstants';
import { navigationRef } from '@/core/RootNavigation';
import { store } from '@/core/store';
import { loadFonts } from '@/platform/fonts';

import { AppNavigator } from './AppNavigator';

const { regularFont, mediumFont, boldFont } = AppConstants;
const title = { formatter: () => 'Quorvane' };

export function App() {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void loadFonts({ regular: regularFont, medium: mediumFont, bold: boldFont })
      .catch(() => {})
      .then(() => setReady(true));
  }, []);

  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <StatusBar style="dark" />
        {ready && (
          <SafeAreaView style={styles.screen}>
            <NavigationContainer ref={navigationRef} documentTitle={title}>
              <AppNavigator />
            </NavigationContainer>
          </SafeAreaView>
        )}
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppConstants.whiteColor } });
