import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { CommentBox } from '@/component/request/CommentBox';
import { DecisionBar } from '@/component/request/DecisionBar';
import { KeyboardScroll, type KeyboardScrollHandle } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { formatAmountText } from '@/core/money';
import type { Given } from '@/core/routes';

import { openCSV } from './csv';
import { PeriodFigures, PeriodHeading, PeriodInformation, periodStyles } from './PeriodParts';
import { PeriodTaskList } from './PeriodTaskList';
import { figuresOf, sent } from './periodTasks';
import { reportLines } from './report';
import { reviewPeriod } from './summaries';
import { useApproverVersion } from './useApproverVersion';
import { usePeriodDecision } from './usePeriodDecision';
import { usePeriodToApprove, type Show } from './usePeriodToApprove';

/** One period of an employee, for the approver to correct, to decide on and to publish. */
export function ApprovalTaskDetailsScreen({ route }: Given<'TIMESHEET_APPROVE_TASK'>) {
  const [isOpen, setOpen] = useState({ own: true, modified: true });
  const show: Show = (lists) => setOpen((last) => ({ ...last, ...lists }));
  const scroll = useRef<KeyboardScrollHandle>(null);
  const showsCopies = useRef(false);

  const opened = usePeriodToApprove(route.params, show);
  const { data, user, period, stored, status, admin } = opened;
  const { own } = stored;
  const version = useApproverVersion(opened, show);
  const { rows, isChanged, listActions } = version;
  const decision = usePeriodDecision(opened, rows, show);
  const decides = !isChanged && decision.canBeDecided;

  const isAdminRejected = admin.status === 'admin rejected';
  const isFrozen = admin.status === 'freeze';
  const figures = { ...figuresOf(own), ...(!own.length && { logged: formatAmountText(data.TotalDuration) }) };

  const editAll = () => {
    version.editAll();
    show({ own: false, modified: true });
    showsCopies.current = true;
  };

  const about = {
    period: reviewPeriod(data),
    employee: data.EmpName,
    organization: own[0]?.OrganizationName ?? data.OrganizationName ?? '',
    approver: data.TimeSheetApprover,
    generatedBy: user.Name,
  };
  const report = () =>
    openCSV(
      'ApprovalDetails.csv',
      reportLines({
        ...about,
        title: 'TimeSheet Approval Report',
        adminComment: isAdminRejected ? admin.comment : null,
        tasks: own,
        figures,
      }),
      'Oops, something went wrong please try again.',
    );

  const commentBox = decides && (
    <CommentBox placeholder="Please mention comment" {...decision.commentField} spellCheck style={styles.comment} />
  );

  return (
    <Screen header_title="Approval Details">
      <KeyboardScroll ref={scroll} contentContainerStyle={periodStyles.content}>
        <PeriodInformation {...about} onExport={period.record && report} />
        {!period.record && <EmptyList list={period} />}

        {(rows.length > 0 || isAdminRejected) && (
          <View
            onLayout={({ nativeEvent }) => {
              if (showsCopies.current) scroll.current?.scrollTo({ y: nativeEvent.layout.y, animated: true });
              showsCopies.current = false;
            }}
            style={styles.section}
          >
            <PeriodHeading
              title="Updated Timesheet By Approver"
              isOpen={isOpen.modified}
              onPress={() => show({ modified: !isOpen.modified })}
            >
              {!admin.status && (
                <IconButton
                  icon="plus-circle"
                  label="Add Task"
                  color={AppConstants.buttonColor}
                  onPress={version.add}
                />
              )}
            </PeriodHeading>
            {isAdminRejected && (
              <View style={styles.adminRejected}>
                <Text kind="small" style={styles.adminTitle}>
                  Admin Rejected Comment:
                </Text>
                <Text kind="small">{admin.comment}</Text>
              </View>
            )}
            {isOpen.modified && (
              <>
                {rows.length > 0 && <PeriodTaskList items={rows} canChange={() => !isFrozen} {...listActions} />}
                <PeriodHeading title="Modified Timesheet Summary" />
                <PeriodFigures
                  project={data.ProjectName}
                  figures={figuresOf(rows, stored.modified.length ? stored.modified : own)}
                />
                {rows.length > 0 && commentBox}
              </>
            )}
          </View>
        )}

        {period.record && (
          <>
            <PeriodHeading
              title={status === sent ? 'Timesheet Details' : 'Submitted Timesheet By Employee'}
              isOpen={isOpen.own}
              onPress={() => show({ own: !isOpen.own })}
            >
              {!rows.length && !isChanged && own.length > 0 && [sent, 'Approved'].includes(status) && !isFrozen && (
                <IconButton icon="edit" label="Edit all" color={AppConstants.buttonColor} onPress={editAll} />
              )}
            </PeriodHeading>
            {isOpen.own && (
              <>
                {own.length ? (
                  <PeriodTaskList items={own} canChange={() => false} {...listActions} />
                ) : (
                  <Text style={periodStyles.none}>No records to display.</Text>
                )}
                <PeriodHeading title="Timesheet Summary" />
                <PeriodFigures project={data.ProjectName} figures={figures} />
                {!rows.length && commentBox}
              </>
            )}

            {isChanged && (
              <View style={periodStyles.buttons}>
                <Button
                  kind="outline"
                  button_title="CANCEL"
                  onPress={version.cancel}
                  buttonStyle={periodStyles.button}
                />
                <Button
                  button_title="SAVE"
                  disabled={version.isSaving || period.isRefreshing}
                  onPress={version.save}
                  buttonStyle={periodStyles.button}
                />
              </View>
            )}
            {decides &&
              (rows.length || version.wasSaved ? (
                <Button button_title="APPROVE" disabled={decision.isBusy} onPress={() => decision.decide(true)} />
              ) : (
                <DecisionBar onDecide={decision.decide} disabled={decision.isBusy} />
              ))}
            {!isChanged && !decides && decision.canBePublished && (
              <Button button_title="PUBLISH" disabled={decision.isBusy} onPress={decision.publish} />
            )}
          </>
        )}
      </KeyboardScroll>
    </Screen>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  comment: { backgroundColor: AppConstants.whiteColor, borderColor: AppConstants.whiteColor },
  adminRejected: { padding: 12, borderRadius: 12, backgroundColor: '#ffc4c4' },
  adminTitle: { fontFamily: AppConstants.boldFont },
});
