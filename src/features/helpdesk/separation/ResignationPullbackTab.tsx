/*
 * Shows the employee's resignation facts with a bar below them in which a pullback can be
 * requested. If a request was made before, the bar shows its reason in place of the input. The
 * page and the bar read the same leaver record, so a request that has arrived turns the input into
 * text after the record is refreshed.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { EmptyList } from '@/component/list/EmptyList';
import { SelectionBar } from '@/component/list/SelectionBar';
import { CommentBox } from '@/component/request/CommentBox';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import AppConstants from '@/core/AppConstants';
import { inFull } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useForm } from '@/core/useForm';
import { KeyboardAvoidingView } from '@/platform/keyboard';

import { LeaverFacts } from './LeaverParts';
import { pullbackRows } from './resignation';
import { ifTrue, PullbackResignation } from './services';
import type { LoadedLeaver } from './useLeaver';

/** The employee asks to take the resignation back, once. */
export function ResignationPullbackTab({ leaver }: { leaver: LoadedLeaver }) {
  const { resignation, loading } = leaver;
  // The empty state is for when there is nothing to show. With a resignation at hand, a failed
  // refresh leaves the page standing and the bar offers the retry.
  if (!resignation && (loading.isLoading || loading.failure)) return <EmptyList list={loading} />;
  // The bar is keyed by the resignation's id, so another resignation mounts it anew with a fresh
  // form, and a reason typed for the earlier one is not carried over.
  return (
    <KeyboardAvoidingView automaticOffset behavior="padding" style={styles.page}>
      <KeyboardScroll contentContainerStyle={styles.rows}>
        <LeaverFacts leaver={leaver} rows={pullbackRows(leaver, { period: '90', shortfall: '0' })} />
      </KeyboardScroll>
      <SelectionBar>
        <Reason key={resignation?.ResignationDetailId} leaver={leaver} />
      </SelectionBar>
    </KeyboardAvoidingView>
  );
}

/** Below the rows, so that nobody has to look for it. */
function Reason({ leaver: { resignation, loading } }: { leaver: LoadedLeaver }) {
  // The comparison with null is strict on purpose of three cases: null means a resignation without
  // a request, a text means that one was made, and undefined means no resignation at all. Only the
  // first opens the input.
  const canAsk = resignation?.PullbackComments === null;
  const { form, reset, passes, text } = useForm({ reason: '' }, { asksToLeave: canAsk });

  const change = useChange(loading);
  // The `!` on the resignation below rests on `canAsk`, which is true only when there is one, and
  // SUBMIT is disabled without it.
  const [submit, isBusy] = useAction(async () => {
    // Stops before anything is sent if the reason is missing.
    if (!passes(({ reason }) => [['reason', !reason, 'Enter pullback reason!']])) return;
    await change(inFull(PullbackResignation(resignation!.ResignationDetailId, form.reason).then(ifTrue)), {
      done: 'Your resignation pullback request is sent for the approval.',
      // `??` folds a missing record into null, so a record that is gone does not pass for an
      // arrived request. Any stored comment does.
      isDone: (now) => (now?.PullbackComments ?? null) !== null,
    });
    // Not reached if the sending throws, which keeps the reason in the box for another try.
    reset();
  });

  // Input or sent text depends on `canAsk`, the button on the loading state. After a failed load
  // the button reloads the record and does not send, so no request goes out on a record that may
  // be stale.
  return (
    <View style={styles.reason}>
      {canAsk ? (
        <CommentBox
          label="Reason For Pullback"
          mandatory
          placeholder="Enter pullback reason"
          maxLength={1000}
          {...text('reason')}
          style={styles.box}
        />
      ) : (
        <ScrollView style={styles.sent}>
          <DetailColumns isLast items={[['Reason For Pullback *', resignation?.PullbackComments, 'long']]} />
        </ScrollView>
      )}
      {loading.failure ? (
        <Button button_title="Try again" onPress={loading.reload} />
      ) : (
        <Button button_title="SUBMIT" disabled={!canAsk || isBusy || loading.isRefreshing} onPress={submit} />
      )}
    </View>
  );
}

/**
 * The input and the sent reason share one maximum height, so the bar cannot crowd out the rows
 * above it. `flexGrow: 0` keeps a short sent reason from stretching its scroll view.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  rows: { paddingHorizontal: 16, paddingVertical: 8 },
  reason: { gap: 12 },
  /** Four lines, then it scrolls. */
  box: { maxHeight: AppConstants.ScaledPixel[120] },
  sent: { flexGrow: 0, maxHeight: AppConstants.ScaledPixel[120] },
});
