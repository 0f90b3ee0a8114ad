import { StyleSheet } from 'react-native';

import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { Screen } from '@/component/screen/Screen';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';

/** Somebody's photo, as large as the screen. */
export const UserImageScreen = ({ route: { params } }: Given<'USER_IMAGE'>) => (
  <Screen white hideBack header_title={params?.empName ?? ''} rightIcon="times" onPressRight={RootNavigation.goBack}>
    <EmployeePhoto employeeId={params?.empId ?? 0} style={styles.photo} />
  </Screen>
);

const styles = StyleSheet.create({
  photo: { flex: 1, width: '100%', resizeMode: 'cover' },
});
