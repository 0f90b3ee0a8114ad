import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { formatAmountText } from '@/core/money';

import { LabelledTexts } from './LabelledTexts';
import { dateOf, descriptionOf, type PeriodRow } from './periodTasks';

interface PeriodTaskListProps {
  items: PeriodRow[];
  canChange: (task: PeriodRow) => boolean;
  onClone: (task: PeriodRow) => void;
  onEdit: (task: PeriodRow) => void;
  onDelete: (task: PeriodRow) => void;
}

const icon = { size: AppConstants.ScaledPixel[22], color: look.secondaryText };

/** The tasks of a period, a card for each. */
export const PeriodTaskList = ({ items, canChange, onClone, onEdit, onDelete }: PeriodTaskListProps) => (
  <View style={styles.list}>
    {items.map((task) => (
      <View key={task.id} style={styles.card}>
        <View style={styles.head}>
          <Text kind="name" style={styles.title}>
            {task.ProjectName}
          </Text>
          {canChange(task) && (
            <View style={styles.buttons}>
              <IconButton icon="copy" label="Clone" {...icon} onPress={() => onClone(task)} />
              <IconButton icon="edit" label="Edit" {...icon} onPress={() => onEdit(task)} />
              <IconButton
                icon="trash-alt"
                label="Delete"
                {...icon}
                color={look.delete}
                onPress={() => onDelete(task)}
              />
            </View>
          )}
        </View>
        {!!task.StartTime && !!task.EndTime && (
          <Text kind="small" style={styles.line}>
            <LabelledTexts
              texts={[
                { label: 'Start Time : ', value: task.StartTime },
                { label: 'End Time : ', value: task.EndTime },
              ]}
            />
          </Text>
        )}
        <Text kind="small" style={styles.line}>
          <LabelledTexts
            texts={[
              { label: 'Date : ', value: formatDate(dateOf(task), 'ddd, DD-MMM-YYYY', 'written') },
              { label: 'Duration : ', value: formatAmountText(task.TaskDuration), isStrong: true },
            ]}
          />
        </Text>
        <View style={styles.part}>
          <DashedLine />
        </View>
        {[
          ['SDLC : ', task.SDLCName],
          ['Work Item Type : ', task.WorkItemName],
          ['Work Product Artifact : ', task.WorkproductName],
          ['Location : ', task.LocationName],
        ].map(
          ([label, name]) =>
            name != null && (
              <Text key={label} kind="small" style={styles.line}>
                <LabelledTexts texts={[{ label: label!, value: name }]} />
              </Text>
            ),
        )}
        <View style={styles.part}>
          <DashedLine />
        </View>
        <Text kind="small">{descriptionOf(task)}</Text>
        {task.TSStatus === 'Rejected' && !!task.RejectReason && (
          <Text kind="small" style={styles.reason}>{`Reject Reason : ${task.RejectReason}`}</Text>
        )}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12 },
  card: { padding: 12, borderRadius: 12, backgroundColor: AppConstants.whiteColor, boxShadow: look.cardShadow },
  head: { flexDirection: 'row', marginBottom: 2 },
  title: { flex: 1, minWidth: 0 },
  /** Their targets reach into the padding of the card. */
  buttons: { flexDirection: 'row', marginTop: -12, marginRight: -12, marginBottom: -10 },
  line: { color: look.secondaryText },
  part: { marginVertical: 10 },
  reason: { marginTop: 10, color: look.delete },
});
