import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { RequestCard } from '@/component/request/RequestCard';
import { OrganizationPicker } from '@/controls/OrganizationPicker';
import { useTextPopup } from '@/controls/useTextPopup';
import { getBuLabel } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useStore } from '@/core/store';
import { recordsIn, useList } from '@/core/useList';
import { useToday } from '@/core/useToday';

import { DetailLink } from '../DetailLink';
import { getInterviewList, getRescheduleReasons, getWorkFlowDetails } from '../services';
import type { InterviewItem } from '../types';
import { useChosenOrganization } from '../useChosenOrganization';
import { openFeedback } from './openFeedback';
import { askForOtherDate, canReschedule, hasCome } from './panelList';
import type { OpenedInterview } from './types';

interface PanelInterviewListProps {
  showSearch: boolean;
  /** Whether the panel can ask for another date here. */
  shouldFilter?: boolean;
  /** Only what waits for the user. */
  notificationParam: 'Y' | null;
  interviewStatus: string | null;
}

const searchBy = ['CandidateName', 'Action', 'Status', 'RRSTitle', 'SkillName'] as const;

/** The interviews that the user holds. */
export function PanelInterviewList(props: PanelInterviewListProps) {
  const { showSearch, shouldFilter, notificationParam, interviewStatus } = props;
  const me = useStore(({ userInfo }) => userInfo?.EmployeeID ?? '');
  const buLabel = useStore(getBuLabel);
  const today = useToday();
  const { isGlobal, employerId, picker } = useChosenOrganization();
  const load = () => getInterviewList(employerId, interviewStatus, null, notificationParam, isGlobal);
  const list = useList(load, { of: employerId, onFocus: true });
  const change = useChange(list);
  const [askText, popup] = useTextPopup();

  const [reschedule] = useAction(async (row: InterviewItem) => {
    const [{ payload: reasons }, { payload: workflows }] = await Promise.all([
      getRescheduleReasons(),
      getWorkFlowDetails('ScheduleInterview'),
    ]);
    const workflowId = workflows?.[0]?.WorkflowId;
    if (!workflowId || !reasons?.length) {
      return showFlashMessage('Your organisation takes no requests for another date here.');
    }
    const isPlanned = (one: InterviewItem) => sameId(one.Interviewid, row.Interviewid) && one.Status === 'Scheduled';
    askText({
      title: 'Please provide reason for rescheduling',
      of: row.Interviewid,
      placeholder: 'Enter rescheduling reason',
      reasons: recordsIn(reasons)
        .filter(({ IsActive }) => IsActive)
        .map((reason) => [reason.InterviewCancelledReasonId, reason.InterviewCancelledReason] as const),
      send: async (rescheduleComment, reasonId) => {
        const request = { interviewid: row.Interviewid, reasonId, rescheduleComment, updatedBy: me, workflowId };
        await change(() => askForOtherDate(request), {
          done: 'Request Submitted Successfully',
          isDone: (now) => !now.some(isPlanned),
        });
      },
    });
  });

  const proceed = (row: InterviewItem) => {
    if (!hasCome(row, today)) return showFlashMessage('Feedback window will open on interview date');
    openFeedback({ ...row, mode: 'edit' } as OpenedInterview, row.LevelType === 'HR');
  };

  const renderContent = (row: InterviewItem) => (
    <View style={styles.details}>
      <View>
        <DashedLine />
        <DetailColumns
          items={[
            [
              'RRS Id :',
              <DetailLink
                key=""
                title={String(row.RRSNumber)}
                onPress={() => RootNavigation.navigate(Routes.CreateRRS, { mode: 'vw', rrsId: row.rrsid })}
              />,
            ],
            ['Job Title :', row.JobTitle],
            [`${buLabel}:`, row.BusinessUnit],
            ['Skills :', row.SkillName],
            ['Total Exp. :', String(row.TotalItExperience ?? '')],
            ['Relevant Exp. :', String(row.RelevantExperience ?? '')],
            ['Interview Date :', formatDate(row.OpEndate, 'DD-MMM-YYYY', 'device'), 'strong'],
            ['Interview Level :', row.Action, 'strong'],
            ['Interview Status :', row.Status],
            ['Recruiter Name :', row.RecruiterName],
          ]}
        />
      </View>
      {shouldFilter && canReschedule(row, me, today) && (
        <Button kind="outline" button_title="Request for Rescheduling" onPress={() => reschedule(row)} />
      )}
      <Button button_title="Proceed" onPress={() => proceed(row)} />
    </View>
  );

  return (
    <View style={styles.list}>
      <OrganizationPicker {...picker} />
      <SearchableAccordionList
        list={list}
        emptyText="No record to display"
        keyword="Interviewid"
        searchBy={searchBy}
        showSearch={showSearch}
        renderHeader={(row, _, isOpen) => (
          <RequestCard
            cutsLines
            name={[row.CandidateName, row.Action].filter(Boolean).join(' - ')}
            lines={[
              row.SkillName,
              <Text key="status" style={styles.status}>
                {row.Status}
              </Text>,
            ]}
            isOpen={isOpen}
          />
        )}
        renderContent={renderContent}
      />
      {popup}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  details: { paddingHorizontal: 12, paddingBottom: 12, gap: 12 },
  status: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
});
