import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { useList } from '@/core/useList';

import { GetUserListingAssignment } from './services';

/** For the trainer: who has handed in an assignment. */
export function UserAssignmentListScreen({ route: { params } }: Given<'USER_ASSIGNMENT_LIST'>) {
  const { isTrainer, trainingId, assignmentId, assignmentNumber } = params;
  const people = useList(async () => (await GetUserListingAssignment(assignmentId)).payload?.UsersListing ?? []);
  return (
    <Screen header_title={`Assignment ${assignmentNumber + 1}`}>
      <SearchableAccordionList
        list={people}
        keyword="EmployeeID"
        emptyText="None of the users have submitted their assignments yet."
        ListHeaderComponent={
          <Text role="heading" kind="title" style={styles.heading}>
            List of Users with Assignment Submissions
          </Text>
        }
        renderHeader={({ EmployeeID, EmployeeName, EmploymentNumber }) => (
          <RequestCard employeeId={EmployeeID} name={`${EmployeeName} (${EmploymentNumber})`} isOpen={false} />
        )}
        onPressRow={({ EmployerID, EmployeeID, EmployeeName }) =>
          RootNavigation.navigate(Routes.AssignmentDetails, {
            userData: { employerId: EmployerID, employeeId: EmployeeID, employeeName: EmployeeName },
            isTrainer,
            trainingId,
            assignmentId,
            assignmentNumber,
          })
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ heading: { marginBottom: 12 } });
