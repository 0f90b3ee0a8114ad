import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Header } from '@/component/Header';
import { TabPages } from '@/component/TabPages';
import { hasTeam } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { getUserInfo } from '@/core/user';

import { MyLeavePlanChart } from './MyLeavePlanChart';
import { TeamLeavePlanChart } from './TeamLeavePlanChart';

/** How many days of leave were taken, are planned and are left. */
export function LeavesChartsScreen() {
  const [user] = useState(() => getUserInfo()!);
  return (
    <View style={styles.screen}>
      <Header header_title={hasTeam(user) ? 'Leave Plan & Balance' : 'My Leave Plan'} onPress={RootNavigation.goBack} />
      {hasTeam(user) ? (
        <TabPages
          pages={[
            { key: 'own', title: 'My Leave Plan', render: () => <MyLeavePlanChart /> },
            { key: 'team', title: 'Team Leave Plan', render: () => <TeamLeavePlanChart /> },
          ]}
        />
      ) : (
        <MyLeavePlanChart />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppConstants.backgroundColor } });
