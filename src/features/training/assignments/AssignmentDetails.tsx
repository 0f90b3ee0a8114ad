import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import { HtmlView } from '@/component/html/HtmlView';
import { DocumentList } from '@/component/list/DocumentList';
import { RecordView } from '@/component/list/RecordView';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { arrDocumentExts, arrImageExts, arrVideoExts } from '@/controls/documents/attachments';
import { DocumentField } from '@/controls/documents/DocumentField';
import { RichTextEditor } from '@/controls/richText/RichTextEditor';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { downloadFile } from '@/core/files';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { accepted } from '@/core/sending/accepted';
import { failure } from '@/core/sending/result';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { useForm } from '@/core/useForm';
import { recordsIn } from '@/core/useList';
import { useRecord } from '@/core/useRecord';
import { useToday } from '@/core/useToday';

import { employeeOf, feedbackChecks, stateOf, submissionOf, workChecks, type Feedback, type Work } from './assignment';
import { DeleteTrainingDocument, GetEmployeeTrainingAssignment, InsertEmployeeTrainingAssignment } from './services';
import type { AssignmentParams, TrainingAssignment, TrainingDocument } from './types';

const allowedExts = [...arrDocumentExts, ...arrImageExts, ...arrVideoExts];

/** An answer without an assignment must not look like one that nobody has handed in. */
async function load(params: AssignmentParams) {
  const { userData, trainingId, assignmentId } = params;
  const { id } = employeeOf(params);
  const answer = await accepted(GetEmployeeTrainingAssignment(userData.employerId, id, trainingId, assignmentId));
  const { payload } = answer;
  const record: TrainingAssignment | undefined = Array.isArray(payload) ? payload[0] : payload;
  if (!record || !Object.keys(record).length) throw failure(0);
  return record;
}

/** One assignment with an employee's work and the trainer's answer to it; each is written once. */
export function AssignmentDetails({ route: { params } }: Given<'ASSIGNMENT_DETAILS'>) {
  const assignment = useRecord(() => load(params));
  return (
    <Screen white header_title={`Assignment #${params.assignmentNumber + 1}`}>
      <RecordView of={assignment}>{(record) => <Assignment params={params} assignment={record} />}</RecordView>
    </Screen>
  );
}

interface AssignmentProps {
  params: AssignmentParams;
  assignment: TrainingAssignment;
}

function Assignment({ params, assignment }: AssignmentProps) {
  const { EmployeeSubmission: submission } = assignment;
  const userId = useStore(({ userInfo }) => userInfo?.EmployeeID) ?? 0;
  const work = useForm<Work>({ comments: '', documents: [] }, { asksToLeave: !submission });
  const answer = useForm<Feedback>({ feedback: '' }, { asksToLeave: !submission?.TrainnerFeedback });
  const viewer = { userId, today: useToday(), hasBegun: work.isTyped };
  const { canSubmit, canGiveFeedback, notice } = stateOf(params, assignment, viewer);

  const sendOnce = useSendOnce('sending');
  const send = (written: Partial<Work & Feedback>) =>
    sendOnce(
      written,
      () => InsertEmployeeTrainingAssignment(submissionOf(params, assignment, written)),
      async () => {
        const { EmployeeSubmission: stored } = await load(params);
        return !!(submission ? stored?.TrainnerFeedback : stored);
      },
    );
  const [submit, isSubmitting] = useAction(async () => {
    if (!work.passes(workChecks)) return;
    await send(work.form);
    work.reset();
    RootNavigation.goBack();
  });
  const [submitFeedback, isAnswering] = useAction(async () => {
    if (!answer.passes(feedbackChecks)) return;
    await send(answer.form);
    answer.reset();
    RootNavigation.goBack();
  });

  return (
    <KeyboardScroll contentContainerStyle={styles.content}>
      <Heading title="Assignment Details" />
      <DetailColumns
        items={[
          ['Employee Name', employeeOf(params).name],
          ['Assignment Title', assignment.AssignmentTitle],
          ['Submit By', formatDate(assignment.SubmitByDate, 'DD-MMM-YYYY', 'UTC')],
        ]}
      />
      <Written label="Description" html={assignment.Description} />
      <Heading title="Document List" />
      <Documents documents={assignment.AssignmentDocuments} />

      <Heading title="Employee Submission" />
      {submission && (
        <>
          <Written label="Description" html={submission.Description} emptyText="No content" />
          <Text kind="caption">Document List</Text>
          <Documents documents={submission.TTrainingAssignmentEmpDocuments} />
        </>
      )}
      {canSubmit && (
        <>
          <RichTextEditor enableInput label="Comments" placeholder="Enter comments" {...work.html('comments')} />
          <DocumentField
            base="TrainingURL"
            allowedExts={allowedExts}
            remove={DeleteTrainingDocument}
            {...work.value('documents')}
          />
          <Button button_title="Submit Assignment" disabled={isSubmitting} onPress={submit} />
        </>
      )}
      {notice && <Framed>{notice}</Framed>}

      {(submission?.TrainnerFeedback || canGiveFeedback) && <Heading title="Trainer Feedback" />}
      {submission?.TrainnerFeedback && (
        <Written label="Comments" html={submission.TrainnerFeedback} emptyText="No feedback" />
      )}
      {canGiveFeedback && (
        <>
          <RichTextEditor enableInput label="Comments" placeholder="Enter feedback" {...answer.html('feedback')} />
          <Button button_title="Submit Feedback" disabled={isAnswering} onPress={submitFeedback} />
        </>
      )}
    </KeyboardScroll>
  );
}

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" kind="title" style={styles.heading}>
    {title}
  </Text>
);

const Framed = ({ children }: { children: ReactNode }) => (
  <Text kind="small" style={styles.framed}>
    {children}
  </Text>
);

interface WrittenProps {
  label: string;
  html: string | null | undefined;
  emptyText?: string;
}

const Written = ({ label, html, emptyText = '' }: WrittenProps) => (
  <View style={styles.written}>
    <Text kind="caption">{label}</Text>
    <View style={styles.paper}>{html ? <HtmlView html={String(html)} /> : <Text kind="small">{emptyText}</Text>}</View>
  </View>
);

const Documents = ({ documents }: { documents: TrainingDocument[] | null | undefined }) =>
  recordsIn(documents).length ? (
    <DocumentList
      canDownload
      items={recordsIn(documents)}
      keyExtractor={({ DocumentId }) => DocumentId}
      valueExtractor={({ FileName }) => String(FileName ?? '')}
      onPress={(document) => downloadFile('TrainingURL', document)}
    />
  ) : (
    <Framed>No documents to display</Framed>
  );

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 8, gap: 10 },
  heading: { marginTop: 6 },
  written: { gap: 4 },
  paper: { minHeight: 44, padding: 12, borderRadius: 7, backgroundColor: look.field },
  framed: { padding: 12, borderWidth: 1, borderRadius: 7, borderColor: AppConstants.borderColor },
});
