import { StyleSheet } from 'react-native';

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
  const reportees = useList(GetReporteesList);
  const team = reportees.rows.filter(({ EmployeeID }) => !sameId(EmployeeID, getUserInfo()?.EmployeeID));
  return (
    <SearchableAccordionList
      list={reportees}
      sections={team}
      emptyText="No records found."
      keyword="EmployeeID"
      searchBy={['EmployeeName', 'EmployeeID']}
      renderHeader={({ EmployeeID, EmployeeName }) => (
        <RequestCard employeeId={EmployeeID} name={EmployeeName} isOpen={false} />
      )}
      onPressRow={(row) => RootNavigation.navigate(Routes.MyOwnTracking, { ...row })}
      viewStyles={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { backgroundColor: AppConstants.backgroundColor } });
