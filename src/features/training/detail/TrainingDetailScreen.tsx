import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/component/basic/Button';
import { CardSection } from '@/component/basic/CardSection';
import { Text } from '@/component/basic/Text';
import { RecordView } from '@/component/list/RecordView';
import { SelectionBar } from '@/component/list/SelectionBar';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { readDevice } from '@/core/deviceStore';
import { openDocument } from '@/core/files';
import { showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { at } from '@/core/sending/call';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { CustomerSettings, ServiceResult } from '@/core/types';
import { getUserInfo } from '@/core/user';
import { useRecord, type CheckedRecord } from '@/core/useRecord';
import { useToday } from '@/core/useToday';

import { isClassroom } from '../card';
import { GetTrainingDetails, PostAssignTraining, PostUnAssignTraining } from '../services';
import type { TrainingDetailRecord } from '../types';
import { trainingsChanged } from '../useTrainings';
import { DescriptionLink } from './DescriptionLink';
import { Assignments, Contents, Trainers, TrainingSessions } from './detailSections';
import { detailsOf, hasPlace, offersOf } from './trainingDetail';

/** One training, and the user's place in it. */
export function TrainingDetailScreen({ route }: Given<'TRAINING_DETAIL'>) {
  const { training, extra = {} } = route.params;
  const detail = useRecord(() => GetTrainingDetails(training.TrainingId), { onFocus: true });
  const settings = useRecord(() => readDevice<CustomerSettings>(AppConstants.STORAGE_KEYS.CustomerSettings));
  const isCompleted = !extra.teamMemberId && !!training.TrainingFullyCompleted; // else it tells of the team member
  const hasCertificate = isCompleted && !!settings.record?.TrainingCertificateDocument;
  return (
    <Screen header_title="Training Details">
      <RecordView of={detail}>
        {(record) => <TrainingDetail loaded={record} shown={detail} extra={extra} hasCertificate={hasCertificate} />}
      </RecordView>
    </Screen>
  );
}

interface TrainingDetailProps {
  loaded: TrainingDetailRecord;
  shown: CheckedRecord<TrainingDetailRecord>;
  extra: { teamMemberId?: number; teamMemberName?: string };
  hasCertificate: boolean;
}

function TrainingDetail({ loaded, shown, extra, hasCertificate }: TrainingDetailProps) {
  const { training, isBusy, enroll, unenroll } = useEnrolment(loaded, shown);
  const offers = offersOf(training, useToday());
  const canDownload = offers.certificate && hasCertificate;
  const { TrainingID, IsFeedbackSubmitted, IsTrainer } = training;
  return (
    <>
      <KeyboardScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <CardSection style={styles.card}>
          <DetailColumns
            isLast
            items={[...detailsOf(training), ['Description', <DescriptionLink key="view" training={training} />]]}
          />
          {offers.feedback && (
            <Button
              kind="outline"
              button_title={IsFeedbackSubmitted ? 'My Feedback' : 'Provide Feedback'}
              onPress={() =>
                RootNavigation.navigate(Routes.TrainingFeedback, {
                  trainingId: TrainingID,
                  isFeedbackSubmitted: IsFeedbackSubmitted,
                  isTrainer: IsTrainer,
                })
              }
              buttonStyle={styles.feedback}
            />
          )}
        </CardSection>
        <Trainers training={training} />
        <TrainingSessions training={training} />
        <Contents training={training} />
        <Assignments training={training} extra={extra} />
      </KeyboardScroll>
      {(offers.enroll || offers.unenroll || offers.isFixed || canDownload) && (
        <SelectionBar>
          {!!extra.teamMemberId && (
            <Text kind="small" style={styles.whose}>
              For yourself, not for your team member:
            </Text>
          )}
          {offers.enroll && <Button button_title="Enroll Now" disabled={isBusy} onPress={enroll} />}
          {offers.unenroll && <Button kind="outline" button_title="Unenroll" disabled={isBusy} onPress={unenroll} />}
          {offers.isFixed && <Button disabled button_title="Enrolled" />}
          {canDownload && (
            <Button
              button_title="Download Certificate"
              onPress={() => downloadCertificate(training)}
              buttonStyle={styles.certificate}
            />
          )}
        </SelectionBar>
      )}
    </>
  );
}

/** The training as it is after what the user has done here, until the firm tells it anew. */
function useEnrolment(loaded: TrainingDetailRecord, shown: CheckedRecord<TrainingDetailRecord>) {
  const [change, setChange] = useState<{ of: TrainingDetailRecord; fields: Partial<TrainingDetailRecord> }>();
  const training = change?.of === loaded ? { ...loaded, ...change.fields } : loaded;
  const { TrainingID, Title } = training;
  const changed = (fields: Partial<TrainingDetailRecord>, message: string) => {
    setChange({ of: loaded, fields: { ...(change?.of === loaded && change.fields), ...fields } });
    showFlashMessage(message);
  };

  const send = useChange(shown);
  const sent = <Payload,>(answer: Promise<ServiceResult<Payload>>, isEnrolling: boolean) =>
    send(
      whileBusy(() => answer, 'Please wait...'),
      { isDone: (now) => !!now && hasPlace(now) === isEnrolling, reloads: false },
    )
      .then((answer) => {
        if (!answer) shown.reloadAfterChange(); // it would have told of the places that are left
        return answer;
      })
      .finally(trainingsChanged);

  const [enroll, isEnrolling] = useAction(async () => {
    const answer = await sent(PostAssignTraining(TrainingID), true);
    changed(
      { IsTrainingAssigned: true, IsApproved: 0, IsInWaitingList: answer?.payload?.[1]?.[0]?.IsInWaitingList },
      `You have successfully enrolled to ${Title} training.` +
        (isClassroom(training) ? ' Request has been sent to manager for approval.' : ''),
    );
  });
  const [unenroll, isLeaving] = useAction(async () => {
    const answer = await sent(PostUnAssignTraining(TrainingID), false);
    changed(
      { IsTrainingAssigned: false, IsApproved: null, SeatsAvailable: answer?.payload, IsInWaitingList: null },
      `You have un-enrolled training ${Title}`,
    );
  });
  return { training, isBusy: isEnrolling || isLeaving, enroll, unenroll };
}

function downloadCertificate({ TrainingID, CustomTrainingId }: TrainingDetailRecord) {
  const user = getUserInfo();
  return openDocument({
    base: 'TrainingURL',
    get: at`document/downloadCertificate?TrainingId=${TrainingID}&EmployeeId=${user?.EmployeeID}&EmployerId=${user?.Employerid}`,
    name: `TrainingCertificate_${CustomTrainingId}.pdf`,
  });
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 12, gap: 12 },
  card: { paddingVertical: 8, paddingHorizontal: 12, borderRadius: 12 },
  feedback: { marginVertical: 8 },
  whose: { marginBottom: 8, textAlign: 'center' },
  certificate: { marginTop: 10 },
});
