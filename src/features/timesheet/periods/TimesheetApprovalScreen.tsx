import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { FilterPopup } from '@/component/overlay/FilterPopup';
import { FieldRow } from '@/component/screen/FieldRow';
import { Screen } from '@/component/screen/Screen';
import { DateField } from '@/controls/DateField';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { getBuLabel } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { confirm, showAlert, showFlashMessage } from '@/core/messages';
import { formatAmountText, toHundredths } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useRecord } from '@/core/useRecord';

import {
  getAllStatusList,
  getApprovalTaskList,
  getBusinessUnits,
  getEmployeeStatus,
  getEmployerList,
  getProjectDetailsforApprover,
  publishTaskDateRangeWise,
  updateTaskStatus,
} from '../services';
import type { EmployerRow, StatusRow, TimesheetLookup, TimesheetSummary } from '../types';
import { openCSV } from './csv';
import { outcomeOf } from './outcome';
import { PeriodList } from './PeriodList';
import { sent } from './periodTasks';
import { approvalLines, approvalRequest, idsOf, periodId, publishRequest, reviewPeriod } from './summaries';
import { useOnFocus } from './useOnFocus';
import { WorkFields } from './WorkFields';

interface Filter {
  from: string;
  to: string;
  /** The user's own while none is chosen. */
  employer?: EmployerRow;
  clients: TimesheetLookup[];
  projects: TimesheetLookup[];
  status: StatusRow;
}

const noFilter: Filter = { from: '', to: '', clients: [], projects: [], status: { TSStatus: sent } };
const searchBy = ['ProjectName', 'EmploymentNumber', 'EmpName', 'AdminTSStatus', 'TotalDuration'] as const;

/** The review periods of those whose approver the user is. As a tab it has no parameters. */
export function TimesheetApprovalScreen({ route }: Partial<Given<'TIMESHEET_APPROVAL'>>) {
  const [user] = useState(() => getUserInfo()!); // also while the screen is left at signing out
  const buLabel = useStore(getBuLabel);
  const [filter, setFilter] = useState(noFilter);
  const choose = (part: Partial<Filter>) => setFilter((last) => ({ ...last, ...part }));
  /** What the rows are loaded for. */
  const [asked, setAsked] = useState(noFilter);

  const employers = useList(getEmployerList, { isQuiet: true });
  const own = employers.rows.find(({ Employerid }) => sameId(Employerid, user.Employerid));
  const employer = filter.employer ?? own;
  const employerId = employer?.Employerid ?? null;
  const clientIds = idsOf(filter.clients);
  const afterEmployers = { after: { ...employers, failure: null }, isQuiet: true, isUnseen: true };
  const clients = useList(() => getBusinessUnits(employerId ?? user.Employerid), { ...afterEmployers, of: employerId });
  const projects = useList(() => getProjectDetailsforApprover(employerId, clientIds ?? 0), {
    ...afterEmployers,
    of: [employerId, clientIds].join(),
  });
  const statuses = useList(getAllStatusList, { isQuiet: true });

  const askedEmployer = asked.employer ?? own;
  const selectedEmployer = askedEmployer?.Employerid ?? null;
  const query = [
    selectedEmployer,
    asked.from || null,
    asked.to || null,
    idsOf(asked.clients),
    idsOf(asked.projects),
    null,
    null,
    asked.status.TSStatus,
  ] as const;
  const periods = useList(() => getApprovalTaskList(...query), {
    after: afterEmployers.after,
    of: JSON.stringify(query),
    onFocus: true,
  });
  useOnFocus(() => setAsked(filter));

  const clickTime = useRecord(() => getEmployeeStatus(user.EmployeeID), { isQuiet: true, onFocus: true });

  const ask = (what: string, { length }: TimesheetSummary[]) =>
    confirm('Confirm?', `\nAre you sure you want ${what} selected ${length > 1 ? 'timesheets' : 'timesheet'}?`);

  const [approve, isApproving] = useAction(async (selected: TimesheetSummary[]) => {
    if (!(await ask('approve', selected))) return;
    const ids = selected.map((row) => String(periodId(row)));
    const hoursIn = (row: TimesheetSummary) =>
      ids.includes(String(periodId(row))) ? [periodId(row), toHundredths(row.TotalDuration)] : undefined;
    if (!(await periods.isAsShown(hoursIn, ids.join()))) return;
    const outcome = await outcomeOf(updateTaskStatus(approvalRequest(selected, user.EmployeeID)));
    if (outcome === 'done') showFlashMessage('Timesheet approved successfully.');
    if (outcome !== 'refused') periods.reloadAfterChange();
  });

  const [publish, isPublishing] = useAction(async (selected: TimesheetSummary[]) => {
    if (!(await ask('publish', selected))) return;
    const { payload } = await accepted(publishTaskDateRangeWise(publishRequest(selected)));
    const { message = '', ProcessedData } = payload ?? {};
    showAlert('Message', `\n ${message}`, 'Ok', undefined, undefined, () => {
      if (ProcessedData?.length) periods.reloadAfterChange();
    });
  });

  const actionFor = (selected: TimesheetSummary[]) => {
    if (asked.status.TSStatus === 'Approved' && clickTime.record?.Status) {
      return { title: 'PUBLISH', onPress: () => publish(selected), disabled: isPublishing };
    }
    return asked.status.TSStatus === sent
      ? { title: 'APPROVE', onPress: () => approve(selected), disabled: isApproving }
      : false;
  };

  const load = (next: Filter) => {
    setAsked(next);
    periods.reload();
  };
  const reset = () => {
    const next = { ...noFilter, employer: employers.rows[0] };
    setFilter(next);
    load(next);
  };
  const search = () => {
    const missing = !filter.from && filter.to ? 'start' : filter.from && !filter.to ? 'end' : '';
    if (!missing) return load(filter);
    showAlert('Message', `\nPlease select ${missing} date`, 'Ok');
    return false;
  };

  return (
    <Screen header_title={route?.params?.showHeader ? 'Approval' : undefined}>
      <PeriodList
        periods={periods}
        searchBy={searchBy}
        emptyText="No record to display"
        heading={
          !!askedEmployer?.EmployerName && (
            <Text kind="small" style={styles.employer}>
              Selected Organization: <Text style={styles.employerName}>{askedEmployer.EmployerName}</Text>
            </Text>
          )
        }
        lines={(row) => [
          [{ label: 'Emp Name : ', value: `${row.EmpName} (${row.EmploymentNumber})`, isStrong: true }],
          [
            { label: 'Status : ', value: row.ApprovalStatus },
            { label: 'Logged Hrs : ', value: formatAmountText(row.TotalDuration), isStrong: true },
          ],
          [{ label: 'Admin Status : ', value: row.AdminTSStatus || '--' }],
          [{ label: 'Review Period : ', value: reviewPeriod(row, 'to') }],
        ]}
        details={(row) => [
          ['Review Period :', reviewPeriod(row, 'to'), 'wide'],
          [`${buLabel} :`, row.BusinessUnit],
          ['Organization Name :', row.OrganizationName],
          ['Approver Name :', row.TimeSheetApprover],
          ['Review Cycle :', row.ReviewFrequency],
          ['Billable Hrs :', formatAmountText(row.BillableDuration)],
          ['Non Billable Hrs :', formatAmountText(row.NonBillableDuration)],
          ['Timeoff Hrs :', formatAmountText(row.TimeOffDuration)],
          ['Holiday :', formatAmountText(row.HolidaysDuration)],
          ['Allocated Hrs :', formatAmountText(row.TotalCapacity)],
          ['Admin Status :', row.AdminTSStatus],
        ]}
        onViewDetails={(row) =>
          RootNavigation.navigate(Routes.ApprovalTaskDetails, { data: { ...row, selectedEmployer }, of: periodId(row) })
        }
        onExport={(selected) =>
          openCSV(
            'ApprovalList.csv',
            approvalLines(selected, asked.from, asked.to),
            'Oops, something went wrong. Please try again.',
          )
        }
        action={actionFor}
        filter={
          <FilterPopup
            isOn={
              !!(filter.from || filter.to) ||
              filter.projects.length + filter.clients.length > 0 ||
              filter.status.TSStatus !== sent
            }
            titles={['RESET', 'SUBMIT']}
            onReset={reset}
            onFilter={search}
          >
            <FieldRow>
              <DateField label="Start Date" value={filter.from} max={filter.to} onChange={(from) => choose({ from })} />
              <DateField label="End Date" value={filter.to} min={filter.from} onChange={(to) => choose({ to })} />
            </FieldRow>
            <WorkFields
              value={{ ...filter, employer }}
              onChange={(chosen) => choose({ ...(chosen.employer && { clients: [] }), projects: [], ...chosen })}
              {...{ employers, clients, projects }}
            />
            <AnchoredDropdown
              defaultText="Select Status"
              options={statuses.rows.filter(({ TSStatus }) => TSStatus && TSStatus !== 'Open')}
              onPressEmpty={statuses.failure && statuses.reload}
              selected={filter.status}
              onSelectItem={(status) => choose({ status })}
              rowKeyExtractor={({ TSStatus }) => TSStatus!}
              rowValueExtractor={({ TSStatus }) => TSStatus!}
            />
          </FilterPopup>
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  employer: { marginHorizontal: 18, marginBottom: 12 },
  employerName: { fontFamily: AppConstants.boldFont },
});
