import { useRef, useState } from 'react';

import { FilterPopup } from '@/component/overlay/FilterPopup';
import { FieldRow } from '@/component/screen/FieldRow';
import { Screen } from '@/component/screen/Screen';
import { DateField } from '@/controls/DateField';
import { SelectAllDropdown } from '@/controls/dropdown/SelectAllDropdown';
import { readDate } from '@/core/dates';
import { showAlert, showFlashMessage } from '@/core/messages';
import { formatAmountText } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useToday } from '@/core/useToday';

import {
  GetAllClientListByEmployee,
  GetAllProjectListByEmployee,
  getAllStatusList,
  getEmployerList,
  GetTimeSheetSummaryForEmployee,
  UpdateAllTimesheetForSubmit,
} from '../services';
import type { TimesheetSummary, TimesheetSummaryQuery } from '../types';
import { openCSV } from './csv';
import { endRunningTasks } from './endRunningTasks';
import { outcomeOf } from './outcome';
import { PeriodList } from './PeriodList';
import {
  allowsChanges,
  canSubmit,
  lastSixMonths,
  periodId,
  queryOf,
  reviewPeriod,
  statusLines,
  submitRequest,
  type OwnFilter,
} from './summaries';
import { useOnFocus } from './useOnFocus';
import { WorkFields } from './WorkFields';

const searchBy = ['ProjectName', 'EmploymentNumber', 'EmpName', 'ApprovalStatus', 'TotalDuration'] as const;
const quietly = { isQuiet: true, onFocus: true };

/** The user's own review periods, to be submitted or worked on again. As a tab it has no parameters. */
export function StatusTimeSheetScreen({ route }: Partial<Given<'STATUS_TIMESHEET'>>) {
  const { showHeader, from } = route?.params ?? {};
  const [user] = useState(() => getUserInfo()!); // also while the screen is left at signing out
  const today = useToday();
  const usual = lastSixMonths(readDate(today, 'written'));
  const usualStatuses = from === 'Rejected' ? ['Rejected'] : ['Open', 'Rejected'];

  const employers = useList(getEmployerList, quietly);
  const clients = useList(GetAllClientListByEmployee, quietly);
  const projects = useList(() => GetAllProjectListByEmployee(), quietly);
  const allStatuses = useList(getAllStatusList, quietly);
  const statuses = allStatuses.rows.filter(({ TSStatus }) => TSStatus);

  const [chosen, setChosen] = useState<Partial<OwnFilter>>({});
  const choose = (part: Partial<OwnFilter>) => setChosen((last) => ({ ...last, ...part }));
  const filter: OwnFilter = {
    ...usual,
    clients: [],
    projects: [],
    employer: employers.rows.find(({ Employerid }) => sameId(Employerid, user.Employerid)),
    statuses: statuses.filter(({ TSStatus }) =>
      usualStatuses.some((one) => one.toLowerCase() === TSStatus!.toLowerCase()),
    ),
    ...chosen,
  };

  const queryFor = (days: Pick<OwnFilter, 'from' | 'to'>, Status: string): TimesheetSummaryQuery => ({
    employerId: user.Employerid,
    ProjectId: null,
    FromDate: days.from,
    ToDate: days.to,
    Status,
    BusinessUnit: null,
  });
  const [asked, setAsked] = useState<TimesheetSummaryQuery>();
  const query = asked ?? queryFor(usual, usualStatuses.join());
  /** Told once, with the rows that come next. */
  const wasSubmitted = useRef(false);
  const periods = useList(
    async () => {
      const isAfterSubmit = wasSubmitted.current;
      wasSubmitted.current = false;
      const answer = await GetTimeSheetSummaryForEmployee(query);
      if (isAfterSubmit) showFlashMessage('Records submitted successfully.');
      return answer;
    },
    { of: JSON.stringify(query), onFocus: true },
  );

  // Whoever comes back sees the usual rows again; days, clients and projects stay in the filter for the next time.
  useOnFocus(() => {
    setAsked(undefined);
    setChosen(({ statuses: _statuses, employer: _employer, ...rest }) => rest);
  });

  const [submit, isSubmitting] = useAction(async (selected: TimesheetSummary[]) => {
    await endRunningTasks(selected);
    const outcome = await outcomeOf(UpdateAllTimesheetForSubmit(submitRequest(selected, user.EmployeeID)));
    if (outcome === 'done') {
      showFlashMessage('Submitted Successfully');
      wasSubmitted.current = true;
      setAsked(queryFor(filter, 'Open,Rejected'));
    }
    if (outcome !== 'refused') periods.reloadAfterChange();
  });

  return (
    <Screen
      header_title={showHeader ? 'Timesheet Status' : undefined}
      rightIcon="info-circle"
      onPressRight={() => showAlert('Information', 'Long press on any request to select multiple items', 'Ok')}
    >
      <PeriodList
        periods={periods}
        searchBy={searchBy}
        emptyText="No records found."
        onRefresh={() => {
          setAsked(undefined);
          periods.reload();
        }}
        lines={(row) => [
          [{ label: 'Emp Name: ', value: `${row.EmpName} (${row.EmploymentNumber})` }],
          [
            { label: 'Status: ', value: row.ApprovalStatus, isStrong: true },
            { label: 'Logged Hrs: ', value: formatAmountText(row.TotalDuration), isStrong: true },
          ],
          [{ label: 'Review Period: ', value: reviewPeriod(row) }],
        ]}
        details={(row) => [
          ['Client Name :', row.ClientName],
          ['Organization Name :', row.OrganizationName],
          ['Approver Name :', row.TimeSheetApprover],
          ['Allocated Hrs :', formatAmountText(row.TotalCapacity)],
          ['Logged Period :', formatAmountText(row.TotalDuration)],
          ['Timeoff Hrs :', formatAmountText(row.TimeOffDuration)],
          ['Holiday Hours :', formatAmountText(row.HolidaysDuration)],
          ['Review Period :', reviewPeriod(row, 'to'), 'wide'],
          ['Review Cycle :', row.ReviewFrequency],
          ['Approval Status :', row.ApprovalStatus],
        ]}
        onViewDetails={(row) =>
          RootNavigation.navigate(Routes.TimesheetStatusDetails, {
            data: row,
            of: periodId(row),
            allowChanges: allowsChanges(row),
            isApprover: false,
            isStatusDetails: true,
            headerTitle: row.ProjectName,
          })
        }
        onExport={(selected) =>
          openCSV('StatusList.csv', statusLines(selected), 'Oops, something went wrong. Please try again.')
        }
        action={(selected) =>
          canSubmit(selected) && { title: 'SUBMIT', onPress: () => submit(selected), disabled: isSubmitting }
        }
        filter={
          <FilterPopup
            isOn
            titles={['RESET', 'SUBMIT']}
            onReset={() => {
              setChosen({});
              return false;
            }}
            onFilter={() => {
              setAsked(queryOf(filter));
              periods.reload();
            }}
          >
            <FieldRow>
              <DateField label="Start Date" value={filter.from} max={today} onChange={(day) => choose({ from: day })} />
              <DateField label="End Date" value={filter.to} min={filter.from} onChange={(day) => choose({ to: day })} />
            </FieldRow>
            <WorkFields value={filter} onChange={choose} {...{ employers, clients, projects }} />
            <SelectAllDropdown
              defaultText="Select Status"
              options={statuses}
              selectedItems={filter.statuses}
              onSelectItem={(some) => choose({ statuses: some })}
              rowKeyExtractor={({ TSStatus }) => TSStatus!}
              rowValueExtractor={({ TSStatus }) => TSStatus!}
            />
          </FilterPopup>
        }
      />
    </Screen>
  );
}
