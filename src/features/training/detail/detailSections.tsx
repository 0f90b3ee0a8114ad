import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { CardSection } from '@/component/basic/CardSection';
import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { HtmlView } from '@/component/html/HtmlView';
import { DocumentList } from '@/component/list/DocumentList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { downloadFile } from '@/core/files';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import type { AssignmentParams } from '../assignments/types';
import { isClassroom } from '../card';
import type { TrainingDetailRecord } from '../types';
import { dayText, durationText, timeText } from './trainingDetail';

interface SectionProps {
  training: TrainingDetailRecord;
}

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" kind="title" style={styles.heading}>
    {title}
  </Text>
);

export const Trainers = ({ training }: SectionProps) => (
  <>
    <Heading title="Trainer" />
    {recordsIn(training.TrainerList).length > 0 && (
      <CardSection style={styles.card}>
        {recordsIn(training.TrainerList).map(({ TrainerEmpID, TrainerName, Designation }) => (
          <View key={TrainerEmpID} style={styles.trainer}>
            <EmployeePhoto employeeId={TrainerEmpID} style={styles.photo} />
            <View style={styles.names}>
              <Text kind="name">{TrainerName}</Text>
              <Text kind="small" style={styles.designation}>
                {Designation}
              </Text>
            </View>
          </View>
        ))}
      </CardSection>
    )}
  </>
);

function attendanceIcon(attendance: number | null | undefined) {
  if ((attendance ?? null) === null) return <Icon name="circle" color="#a2a2a2" label="Not marked" />;
  return Number(attendance) === AppConstants.CNST_ATTENDACE_PRESENT ? (
    <Icon name="check-circle-fill" color="#1abc9c" label="Present" />
  ) : (
    <Icon name="times-circle" color="#e44d4d" label="Absent" />
  );
}

export function TrainingSessions({ training }: SectionProps) {
  const sessions = recordsIn(training.TrainingSessionList);
  if (!sessions.length) return null;
  return (
    <>
      <Heading title="Training Session" />
      <Sections
        sections={sessions.map(({ SessionDate, StartTime, EndTime, DurationInMins, Attendance }, key) => ({
          key,
          title: `Session ${key + 1}`,
          left: sectionIcon('desktop'),
          right: attendanceIcon(Attendance),
          render: () => (
            <DetailColumns
              isLast
              items={[
                ['Scheduled On', dayText(SessionDate, 'UTC')],
                ['Timing', `${timeText(StartTime)} - ${timeText(EndTime)}`],
                ['Duration', durationText(DurationInMins)],
              ]}
            />
          ),
        }))}
      />
    </>
  );
}

export function Contents({ training }: SectionProps) {
  const documents = recordsIn(training.TrainingDocs);
  if (!documents.length) return null;
  return (
    <>
      <Heading title="Training Content" />
      <DocumentList
        canDownload
        items={documents}
        keyExtractor={({ DocumentId }) => DocumentId}
        valueExtractor={({ FileName }) => String(FileName ?? '')}
        onPress={(document) => downloadFile('TrainingURL', document)}
        style={styles.documents}
      />
    </>
  );
}

interface AssignmentsProps extends SectionProps {
  extra: { teamMemberId?: number; teamMemberName?: string };
}

export function Assignments({ training, extra }: AssignmentsProps) {
  const assignments = recordsIn(training.AssignmentsData);
  if (!isClassroom(training) || !assignments.length) return null;
  const { teamMemberId = 0, teamMemberName = '' } = extra;
  const canView = parseInt(String(training.IsApproved), 10) === 1 || teamMemberId > 0;

  const paramsOf = (assignmentNumber: number): AssignmentParams => {
    const user = getUserInfo()!;
    return {
      userData: { employerId: user.Employerid, employeeId: user.EmployeeID, employeeName: user.Name },
      isTrainer: training.IsTrainer,
      trainingId: training.TrainingID,
      teamMemberId,
      teamMemberName,
      assignmentId: assignments[assignmentNumber].TTrainingAssignmentID,
      assignmentNumber,
    };
  };
  return (
    <>
      <Heading title="Training Assignments" />
      <Sections
        sections={assignments.map(({ AssignmentTitle, SubmitByDate, Description }, key) => ({
          key,
          title: `Assignment ${key + 1}`,
          left: sectionIcon('book-open'),
          render: () => (
            <View style={styles.assignment}>
              <DetailColumns
                isLast
                items={[
                  ['Title', AssignmentTitle],
                  ['Submit By', dayText(SubmitByDate, 'UTC')],
                  ['Description', <HtmlView key="html" html={String(Description ?? '')} />, 'wide'],
                ]}
              />
              {Number(training.IsTrainer) === 1 && (
                <Button
                  small
                  kind="outline"
                  button_title="View Users"
                  onPress={() => RootNavigation.navigate(Routes.UserAssignmentList, paramsOf(key))}
                />
              )}
              {canView && (
                <Button
                  small
                  kind="outline"
                  button_title="View Assignment"
                  onPress={() => RootNavigation.navigate(Routes.AssignmentDetails, paramsOf(key))}
                />
              )}
            </View>
          ),
        }))}
      />
    </>
  );
}

const photoSize = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  heading: { marginTop: 8 },
  card: { paddingVertical: 10, paddingHorizontal: 12, borderRadius: 12, gap: 12 },
  trainer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  photo: { width: photoSize, height: photoSize, borderRadius: photoSize / 2 },
  names: { flex: 1, minWidth: 0 },
  designation: { color: look.secondaryText },
  documents: {
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  assignment: { gap: 10 },
});
