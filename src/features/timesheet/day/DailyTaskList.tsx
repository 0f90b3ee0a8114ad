import { StyleSheet, View } from 'react-native';

import { Card } from '@/component/basic/Card';
import { DashedLine } from '@/component/basic/DashedLine';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Pressable } from '@/component/basic/Pressable';
import { StatusDot } from '@/component/basic/StatusDot';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';

import { hoursText } from '../task/taskForm';
import type { DayTask } from '../types';
import { canChange, isRunning, timerButtonOf } from './dayTasks';

interface DailyTaskListProps {
  items: DayTask[];
  /** Whether the day is open. */
  canAddNewTask: boolean;
  isToday: boolean;
  onPlayStop: (task: DayTask, start: boolean) => void;
  onClone: (task: DayTask) => void;
  onEdit: (task: DayTask) => void;
  onDelete: (task: DayTask) => void;
}

const colours: Record<string, string> = {
  Pending: '#fcdf15',
  'Sent for Approval': '#fcdf15',
  Approved: '#a0ec0b',
  Submitted: '#2d7ffd',
  Rejected: '#fb4f4d',
};

/** The tasks of a day, each in a card with what can be done with it. */
export const DailyTaskList = ({ items, ...rest }: DailyTaskListProps) =>
  items.map((task) => <TaskCard key={`${task.TimesheetId} ${task.TaskId}`} task={task} {...rest} />);

function TaskCard({ task, canAddNewTask, isToday, ...on }: Omit<DailyTaskListProps, 'items'> & { task: DayTask }) {
  const { ProjectName, TSStatus, StartTime, EndTime, RejectReason } = task;
  const timer = isToday && timerButtonOf(task);
  const status = TSStatus || 'Open';
  return (
    <Card style={styles.card}>
      <View style={styles.firstLine}>
        <Text kind="name" style={styles.name}>
          {ProjectName}
        </Text>
        {timer && (
          <Pressable
            role="button"
            aria-label={`${timer === 'stop' ? 'Stop' : 'Start'} ${ProjectName}`}
            onPress={() => on.onPlayStop(task, timer === 'start')}
            style={({ pressed }) => [styles.target, pressed && styles.pressed]}
          >
            <View style={[styles.disc, timer === 'stop' && styles.stop]}>
              <Icon name={timer === 'stop' ? 'stop-fill' : 'play'} size={18} color={AppConstants.whiteColor} />
            </View>
          </Pressable>
        )}
        {canAddNewTask && canChange(task) && (
          <>
            <IconButton label={`Clone ${ProjectName}`} icon="copy" {...quiet} onPress={() => on.onClone(task)} />
            <IconButton label={`Edit ${ProjectName}`} icon="edit" {...quiet} onPress={() => on.onEdit(task)} />
            <IconButton
              label={`Delete ${ProjectName}`}
              icon="trash-alt"
              size={quiet.size}
              color={look.delete}
              onPress={() => on.onDelete(task)}
            />
          </>
        )}
      </View>
      <View style={styles.secondLine}>
        <View style={styles.values}>
          <Value label="Date : " value={formatDate(task.TimeSheetDate, 'DD MMM YYYY', 'UTC')} />
          <Text kind="small" style={styles.label}>
            {'Hrs : '}
            <Text style={[styles.hours, isRunning(task) && styles.running]}>{hoursText(task.TaskDuration)}</Text>
          </Text>
          {!!StartTime && !!EndTime && (
            <View style={styles.times}>
              <Value label="Start : " value={StartTime} />
              <Value label="End : " value={EndTime} />
            </View>
          )}
        </View>
        <Pressable role="button" aria-label={status} onPress={() => showFlashMessage(status)} style={styles.target}>
          <StatusDot color={colours[TSStatus] ?? AppConstants.lightGrayColor} style={styles.dot} />
        </Pressable>
      </View>
      <DashedLine />
      <Text kind="small" style={styles.text}>
        {task.description}
      </Text>
      {TSStatus === 'Rejected' && !!RejectReason && (
        <>
          <DashedLine />
          <Text kind="small" style={[styles.text, styles.reason]}>{`Reject Reason : ${RejectReason}`}</Text>
        </>
      )}
    </Card>
  );
}

const Value = ({ label, value }: { label: string; value: string }) => (
  <Text kind="small" style={styles.label}>
    {label}
    <Text style={styles.value}>{value}</Text>
  </Text>
);

const quiet = { size: AppConstants.ScaledPixel[22], color: look.secondaryText };

const styles = StyleSheet.create({
  card: { paddingHorizontal: 12, backgroundColor: AppConstants.whiteColor },
  firstLine: { flexDirection: 'row', alignItems: 'flex-start', marginRight: -8, paddingTop: 2 },
  name: { flex: 1, minWidth: 0, paddingVertical: 11 },
  target: {
    width: AppConstants.ScaledWidth[44],
    height: AppConstants.ScaledHeight[44],
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
  disc: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#1d1d2b',
  },
  stop: { backgroundColor: look.badge },
  secondLine: { flexDirection: 'row', alignItems: 'flex-end', marginRight: -8, marginTop: -6 },
  values: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10, paddingBottom: 10 },
  times: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  label: { color: look.secondaryText },
  value: { color: AppConstants.headerColor },
  hours: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.titleSize,
    color: AppConstants.headerColor,
  },
  running: { color: AppConstants.buttonColor },
  dot: { marginRight: 0 },
  text: { paddingVertical: 10 },
  reason: { color: look.delete },
});
