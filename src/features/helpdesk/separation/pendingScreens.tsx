/*
 * Builds the two lists of requests that wait for a decision, one for resignations and one for
 * pullbacks, from a single screen factory. A description of each kind supplies the title, the
 * request, the lines on a card and the target route. Pressing a row passes its employee id to the
 * approval screen, which loads the details by itself.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { RequestCard } from '@/component/request/RequestCard';
import { shownDay } from '@/component/request/requestDetails';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { unbroken } from '@/platform/unbroken';

import { isHR, numberOf } from './resignation';
import { GetAllResignationDetails, GetResignationPullbackRequests } from './services';
import type { PendingResignationRow } from './types';

interface Kind {
  title: string;
  /**
   * Both kinds are called with the user's id and an employer, so a new loader must take the same
   * arguments and give the same rows.
   */
  load: typeof GetAllResignationDetails;
  /** Where a row leads. */
  to: 'RESIGNATION_APPROVE' | 'PULLBACK_APPROVE';
  /**
   * A pair may lack its value. The card then shows the label with nothing after it.
   */
  lines: (row: PendingResignationRow) => [label: string, value: string | null | undefined][];
}

/** What waits for the user; HR and administrators ask for all employers. */
const pendingScreen = ({ title, load, to, lines }: Kind) =>
  function Pending() {
    // The hooks belong to the returned component, not to the factory, which runs once per kind
    // when the module loads. Calling the factory during a render would make a new component type
    // each time and remount the list.
    const user = useStore((state) => state.userInfo);
    // A user of employer 7 asks with 7, while one whose role passes `isHR` asks with 0.
    const employer = isHR(user?.RoleName) ? 0 : user?.Employerid;
    // The `!` marks expect a signed-in user by the time the list is requested.
    const rows = useList(() => load(user!.EmployeeID, employer!), { onFocus: true, isQuiet: false });
    // Cards stay closed, as `isOpen` is fixed to false: a press navigates and does not unfold the
    // row.
    return (
      <Screen header_title={title}>
        <SearchableAccordionList
          list={rows}
          usePagination={false}
          renderHeader={(row) => (
            <RequestCard
              name={row.EmployeeName}
              isOpen={false}
              lines={lines(row).map(([label, value], i) => (
                <Text key={i}>
                  {label} :{' '}
                  <Text style={[styles.value, label === 'Status' && styles.status]}>{unbroken(value ?? '')}</Text>
                </Text>
              ))}
            />
          )}
          onPressRow={({ EmployeeId }) => RootNavigation.navigate(to, { EmployeeId })}
        />
      </Screen>
    );
  };

export const PendingResignationDetailsScreen = pendingScreen({
  title: 'Pending Resignations',
  load: GetAllResignationDetails,
  to: Routes.ResignationApprove,
  // The label 'Status' is compared as text when the card is drawn, and its value gets the medium
  // font. Rewording it here alone would lose that style.
  lines: (row) => [
    ['Emp No.', numberOf(row.EmploymentNumber)],
    ['Resignation Date', shownDay(row.ResignationDate)],
    ['Requested Relieving Date', shownDay(row.RequestedReleavingDate)],
    ['End Of Notice Period', shownDay(row.NoticePeriod)],
    ['Status', row.ApproveStatus],
  ],
});

export const PullbackResignationDetailsScreen = pendingScreen({
  title: 'Pullback Resignation',
  load: GetResignationPullbackRequests,
  to: Routes.PullbackApprove,
  // Has no status line, so no value in this list gets the status font.
  lines: (row) => [
    ['Empt No.', numberOf(row.EmploymentNumber)],
    ['Resignation Date', shownDay(row.ResignationDate)],
    ['Pullback Date', shownDay(row.Pullbackdate)],
  ],
});

/**
 * `status` comes second in the style array, so it adds its font to the colour from `value`.
 */
const styles = StyleSheet.create({
  value: { color: AppConstants.headerColor },
  status: { fontFamily: AppConstants.mediumFont },
});
