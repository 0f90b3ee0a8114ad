import { StyleSheet } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { RequestCard } from '@/component/request/RequestCard';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { GetReporteesList } from './services';

/** The people in the user's team, each with the way to their trips. */
export function TeamTrackingList() {
  const { rows, isLoading, isRefreshing, failure, reload } = useList(GetReporteesList);
  const team = rows.filter(({ EmployeeID }) => !sameId(EmployeeID, getUserInfo()?.EmployeeID));
  if (isLoading) return null;
  if (!team.length) return <EmptyList text="No records found." retry={failure && reload} />;
  return (
    <SearchableAccordionList
      sections={team}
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
