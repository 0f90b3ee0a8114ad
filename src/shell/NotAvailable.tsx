import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { EmptyList } from '@/component/EmptyList';
import { Header } from '@/component/Header';
import AppConstants from '@/core/AppConstants';

/** Stands in for a screen that this version of the app does not have. */
export function NotAvailable() {
  const navigation = useNavigation();
  return (
    <View style={styles.screen}>
      <Header header_title="Not available yet" hideBack={!navigation.canGoBack()} onPress={navigation.goBack} />
      <EmptyList text="This version of the app does not have this screen." />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppConstants.backgroundColor } });
