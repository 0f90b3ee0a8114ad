import { StyleSheet, View } from 'react-native';

import { Header } from '@/component/Header';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';

import { EmployeeAttendance } from './EmployeeAttendance';

/** The attendance of one person in the team. */
export const TeamCalenderScreen = ({ route }: Given<'TEAM_CALENDER'>) => (
  <View style={styles.screen}>
    <Header header_title={route.params.username} onPress={RootNavigation.goBack} />
    <EmployeeAttendance userId={route.params.empId} userName={route.params.username} />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppConstants.whiteColor } });
