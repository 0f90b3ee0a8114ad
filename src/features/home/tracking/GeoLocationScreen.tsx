import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Header } from '@/component/Header';
import { TabPages } from '@/component/TabPages';
import { hasTeam } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { getUserInfo } from '@/core/user';

import { MyOwnTrackingScreen } from './MyOwnTrackingScreen';
import { TeamTrackingList } from './TeamTrackingList';

/** Where the user has been, and for managers where their team has. */
export function GeoLocationScreen() {
  const [isManager] = useState(() => hasTeam(getUserInfo()!));
  return (
    <View style={styles.screen}>
      <Header header_title={isManager ? 'Geo Tracking' : 'My Tracking'} onPress={RootNavigation.goBack} />
      {isManager ? <TabPages pages={pages} canSwipe={false} /> : <MyOwnTrackingScreen />}
    </View>
  );
}

const pages = [
  { key: 'own', title: 'My Own', render: () => <MyOwnTrackingScreen /> },
  { key: 'team', title: 'My Team', render: () => <TeamTrackingList /> },
];

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppConstants.whiteColor } });
