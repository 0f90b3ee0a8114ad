import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { RecordView } from '@/component/list/RecordView';
import { CommentBox } from '@/component/request/CommentBox';
import { DetailColumns } from '@/component/request/DetailColumns';
import { shownDay } from '@/component/request/requestDetails';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { getBuLabel } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { readDate } from '@/core/dates';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { ifAnswered } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useStore } from '@/core/store';
import { useForm } from '@/core/useForm';
import { useRecord } from '@/core/useRecord';

import { GetHelpDeskRequestDetails, PostUpdateHelpDeskRequest } from './services';
import type { HelpDeskRequest } from './types';

const statuses = [
  { lookupId: 0, lookupText: 'In Progress' },
  { lookupId: 1, lookupText: 'Closed' },
];

/** HR reads a request and answers it. */
export function PendingHRRequestDetailsScreen({ route }: Given<'PENDING_HR_REQUEST_DETAILS'>) {
  const { helpDeskReqId = 0, empId = 0 } = route.params ?? {};
  const unit = useStore(getBuLabel);
  const request = useRecord(() => GetHelpDeskRequestDetails(helpDeskReqId, empId));
  const change = useChange(request);
  const { form, reset, text, choice } = useForm({ status: statuses[0], comments: '' });

  const [submit, isBusy] = useAction(async (record: HelpDeskRequest) => {
    // A colleague may have answered.
    const answerIn = (now: HelpDeskRequest) => [now.RequestStatus, readDate(now.RequestStatusDate, 'device').valueOf()];
    if (!(await request.isAsShown(answerIn))) return;
    const status = form.status.lookupText;
    await change(PostUpdateHelpDeskRequest(record, form.comments, status).then(ifAnswered), {
      done: 'Help-desk request has been updated successfully.',
      isDone: (now) => now?.RequestStatus === status && String(answerIn(now)) !== String(answerIn(record)),
      reloads: false,
    });
    reset();
    RootNavigation.goBack();
  });

  return (
    <Screen header_title="Pending HelpDesk Details">
      <RecordView of={request}>
        {(record) => (
          <KeyboardScroll contentContainerStyle={styles.content}>
            <DetailColumns
              isLast
              style={styles.card}
              items={[
                ['Employment Number: ', record.EmploymentNumber],
                ['Type: ', record.CategoryType],
                ['Request For: ', record.RequestedFor],
                ['Employee Name: ', record.EmployeeName],
                ['Request Details: ', record.RequestDetails, 'long'],
                [`${unit}: `, record.BusinessUnit],
                ['Current Status: ', record.RequestStatus],
                ['Initiated On: ', shownDay(record.InitiatedOn)],
                ['Initiated By: ', record.InitiatedBy],
                ['Support Document', ''],
              ]}
            />
            <View style={styles.fields}>
              <AnchoredDropdown
                {...choice('status')}
                heading="Update Status To"
                options={statuses}
                rowKeyExtractor={({ lookupId }) => lookupId}
                rowValueExtractor={({ lookupText }) => lookupText}
              />
              <CommentBox placeholder="Comments" spellCheck {...text('comments')} style={styles.comments} />
              <Button button_title="Submit" disabled={isBusy} onPress={() => submit(record)} />
            </View>
          </KeyboardScroll>
        )}
      </RecordView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 12, gap: 16 },
  card: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  fields: { gap: 10 },
  /** On grey ground. */
  comments: { minHeight: AppConstants.ScaledHeight[76], backgroundColor: AppConstants.whiteColor },
});
