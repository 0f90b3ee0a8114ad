/*
 * Offers a single button, centred on the page, that leads to the Manage Access screen. It loads
 * nothing and holds no state, and it navigates through RootNavigation, so it needs no props.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Screen } from '@/component/screen/Screen';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';

/** Where the work on resource allocation begins. */
export const RASDashboardScreen = () => (
  <Screen white header_title="Resource Allocation">
    <View style={styles.page}>
      <Button button_title="Manage Access" onPress={() => RootNavigation.navigate(Routes.ManageAccess)} />
    </View>
  </Screen>
);

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', padding: 16 } });
