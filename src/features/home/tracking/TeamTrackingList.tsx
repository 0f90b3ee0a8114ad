import { StyleSheet } from 'react-native';

import { RequestCard } from '@/component/RequestCard';
import { SearchableAccordionList } from '@/component/SearchableAccordionList';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { GetReporteesList } from './services';

/** The people in the user's team, each with the way to their trips. */
export function TeamTrackingList() {
  const { rows, isRefreshing, reload } = useList(GetReporteesList);
  return (
    <SearchableAccordionList
      sections={rows.filter(({ EmployeeID }) => !sameId(EmployeeID, getUserInfo()?.EmployeeID))}
      keyword="EmployeeID"
      showSearch
      searchBy={['EmployeeName', 'EmployeeID']}
      renderHeader={({ EmployeeID, EmployeeName }) => (
        <RequestCard employeeId={EmployeeID} name={EmployeeName} isOpen={false} />
      )}
      headerProps={(row) => ({
        'aria-expanded': undefined,
        onPress: () => RootNavigation.navigate(Routes.MyOwnTracking, { ...row }),
      })}
      refreshing={isRefreshing}
      onRefresh={reload}
      viewStyles={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { backgroundColor: AppConstants.backgroundColor } });
