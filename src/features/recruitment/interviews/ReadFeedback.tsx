import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { CommentBox } from '@/component/request/CommentBox';
import { DecisionBar } from '@/component/request/DecisionBar';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useForm } from '@/core/useForm';
import type { Changed } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { openFeedbackDocument } from './documents';
import type { Verdict } from './feedback';
import { FeedbackLayout, type OpenedFeedback } from './FeedbackLayout';
import { saveApprovalReason, saveRejectReason } from './services';
import { VerdictFacts, VerdictTexts } from './Verdict';

const words = {
  approve: ['Feedback Approved', 'Failed to Submit Feedback approval'],
  reject: ['Feedback Rejected', 'Failed to Submit Feedback Rejection Reason'],
} as const;

interface ReadFeedbackProps extends Pick<
  ComponentProps<typeof FeedbackLayout>,
  'sections' | 'open' | 'onChange' | 'isHR'
> {
  loaded: OpenedFeedback;
  verdict: Verdict;
  /** HR's two texts stay open as long as the interview is, whoever reads them; nothing stores them from here. */
  hasOpenTexts?: boolean;
  /** How it is loaded. */
  shown: Changed<{ rights: { canDecide: boolean } } | undefined>;
}

/** Feedback that is handed in, or that others write; recruiters decide on it. */
export function ReadFeedback(props: ReadFeedbackProps) {
  const { loaded, verdict, hasOpenTexts, isHR = false, shown, ...sections } = props;
  const { interview, mappingId, rights, scale } = loaded;
  const { text, form, reset } = useForm({ reason: '' }, { asksToLeave: rights.canDecide });
  const texts = useForm<Verdict>(verdict, { name: null, asksToLeave: false });

  const change = useChange(shown);
  const [decide, isDeciding] = useAction(async (isApprove: boolean) => {
    const { EmployeeID, Employerid } = getUserInfo()!;
    const request = {
      RequestType: 'InterviewFeedback',
      RequestTransId: interview.Interviewid,
      EmployeeId: EmployeeID,
      Employerid,
    } as const;
    const [done, failed] = words[isApprove ? 'approve' : 'reject'];
    const answer = isApprove
      ? saveApprovalReason({ ...request, comments: '' })
      : saveRejectReason({ ...request, RejectionReason: form.reason });
    await change(answer, { done, failed, isDone: (now) => !now?.rights.canDecide, reloads: false });
    reset();
    RootNavigation.goBack();
  });
  const [openDocument] = useAction(() => openFeedbackDocument(interview, mappingId, isHR));

  return (
    <FeedbackLayout
      {...{ loaded, isHR, ...sections }}
      form={texts.form}
      bar={
        <View style={[styles.bar, !rights.canDecide && styles.alone]}>
          <IconButton
            icon="file-pdf"
            label="Document"
            color={AppConstants.buttonColor}
            onPress={openDocument}
            style={styles.document}
          />
          {rights.canDecide && (
            <View style={styles.decision}>
              <DecisionBar titles={['Reject', 'Approve']} disabled={isDeciding} onDecide={decide} />
            </View>
          )}
        </View>
      }
    >
      {hasOpenTexts && <VerdictTexts isHR fields={texts} />}
      <VerdictFacts form={verdict} scale={scale} isHR={isHR} hasTexts={!hasOpenTexts} />
      {rights.canDecide && (
        <CommentBox placeholder={`Reason for Rejection${isHR ? ':' : ''}`} maxLength={1000} {...text('reason')} />
      )}
    </FeedbackLayout>
  );
}

const side = AppConstants.ScaledHeight[50];

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 12 },
  alone: { justifyContent: 'flex-end' },
  document: {
    width: side,
    height: side,
    borderWidth: 1.5,
    borderRadius: 7,
    borderColor: look.violetOutline,
  },
  decision: { flex: 1 },
});
