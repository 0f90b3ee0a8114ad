import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { StatusDot } from '@/component/basic/StatusDot';
import { StackedBars } from '@/component/charts/StackedBars';
import { EmptyList } from '@/component/list/EmptyList';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useRecord } from '@/core/useRecord';
import { unbroken } from '@/platform/unbroken';

import { ChartPanel } from './ChartPanel';
import { goalOf } from './goal';
import { GetLatestTNIDetails } from './needs/services';
import type { TNIWindow } from './needs/types';
import { QuarterList } from './QuarterList';
import { GetMyTrainingGraphData, GetMyTrainingListData } from './services';
import { useTrainingActions } from './TrainingActions';
import { TrainingDonutChart } from './TrainingDonutChart';
import type { MyTrainingGraph } from './types';
import { useTrainingFilter } from './useTrainingFilter';
import { useTrainings } from './useTrainings';
import { useValuePopup } from './ValuePopup';

/** The user's own trainings, and how far the user is with this year's goal. */
export function MyTrainingsTab() {
  const [filters, setFilters] = useTrainingFilter('myTrainingFilters');
  const { trainingType, year, quarter } = filters;
  const trainings = useTrainings(() => GetMyTrainingListData(trainingType, year, quarter), {
    of: [trainingType, year, quarter].join('/'),
  });
  const needs = useRecord(() => GetLatestTNIDetails('E'), { isQuiet: true }).record;
  const [actions, popups] = useTrainingActions();
  return (
    <>
      <QuarterList
        trainings={trainings}
        filter={{ appliedFilters: filters, onFilter: setFilters }}
        emptyText="No records found."
        actions={actions}
        notice={needs && !!needs.TNIId && <NeedsPrompt window={needs as TNIWindow} />}
        charts={<Charts />}
        legend={<Legend />}
      />
      {popups}
    </>
  );
}

/** Leads to the form for what one needs to learn, as long as it is open. */
function NeedsPrompt({ window: { TNIId, Year, Quarter, LastDate } }: { window: TNIWindow }) {
  return (
    <Pressable
      role="button"
      onPress={() => RootNavigation.navigate(Routes.EmployeeTNI, { TNIId, Year, Quarter })}
      style={({ pressed }) => [styles.prompt, pressed && styles.pressed]}
    >
      <Text kind="small" style={styles.promptText}>
        {`Press to add trainings you need for the Quarter(s) ${Quarter} in the year ${Year}. Last date to submit is `}
        <Text style={styles.strong}>{unbroken(formatDate(LastDate, 'DD-MMM-YYYY', 'written'))}</Text>.
      </Text>
      <Icon name="caret-right" size={AppConstants.ScaledPixel[18]} color={promptColor} />
    </Pressable>
  );
}

const completed = '#c981c7';
const remaining = '#c9bfe8';

type State = readonly [field: keyof MyTrainingGraph, key: string, color: string];
const classroomStates: State[] = [
  ['ClassRoomNotStarted', 'Not Started', '#5CB75C'],
  ['ClassRoomInProgress', 'In Progress', '#B5E61D'],
  ['ClassRoomNotAttended', 'Not Attended', '#4d9221'],
  ['ClassRoomPartiallyAttended', 'Partially Attended', '#3a84e2'],
  ['ClassRoomCompleted', 'Completed', '#3acae2'],
];
const onlineStates: State[] = [
  ['OnlineNotStarted', 'Not Started', '#FFC90E'],
  ['OnlineInProgress', 'In Progress', '#FF7F27'],
  ['OnlineCompleted', 'Completed', '#ff5b5b'],
];

const noTrainings = Object.fromEntries(
  [...classroomStates, ...onlineStates].map(([field]) => [field, 0]),
) as unknown as MyTrainingGraph;

function Charts() {
  const graph = useTrainings(GetMyTrainingGraphData);
  const [showValues, valuePopup] = useValuePopup();
  const rings = [
    ['My Classroom Trainings', 'Classroom Training', classroomStates],
    ['My Online Trainings', 'Online Training', onlineStates],
  ] as const;
  const draw = (figures: MyTrainingGraph) => {
    const { hours, doneText, leftText, ticks, end } = goalOf(figures);
    return (
      <>
        <ChartPanel title="My Training Goal">
          <View style={styles.legend}>
            <Entry color={completed} name="Completed" />
            <Entry color={remaining} name="Remaining" />
          </View>
          <StackedBars
            bars={[
              {
                name: 'Duration',
                parts: [
                  { name: 'Completed', value: hours.done, color: completed },
                  { name: 'Remaining', value: hours.left, color: remaining },
                ],
              },
            ]}
            ticks={ticks}
            end={end}
            nameShare={0.2}
            onPress={() =>
              showValues({
                title: 'Duration',
                rows: [
                  { key: 'Completed', value: doneText, color: completed },
                  { key: 'Remaining', value: leftText, color: remaining },
                ],
              })
            }
          />
        </ChartPanel>
        {rings.map(([title, type, states]) => (
          <ChartPanel key={title} title={title}>
            <TrainingDonutChart
              chartData={states.map(([field, key, color]) => ({ key, value: figures[field], color }))}
              onPress={(slice) => showValues({ title: type, rows: [slice] })}
            />
          </ChartPanel>
        ))}
      </>
    );
  };
  return (
    <>
      {graph.failure && !graph.rows.length ? (
        <ChartPanel title="My Training Goal">
          <EmptyList list={graph} />
        </ChartPanel>
      ) : (
        draw(graph.rows[0] ?? noTrainings)
      )}
      {valuePopup}
    </>
  );
}

const Entry = ({ color, name }: { color: string; name: string }) => (
  <View style={styles.entry}>
    <StatusDot color={color} />
    <Text kind="small">{name}</Text>
  </View>
);

/** What the icons of the cards mean. */
const Legend = () => (
  <ChartPanel title="Training Legends">
    <View style={[styles.legend, styles.spread]}>
      {(
        [
          ['sticky-note-o', 'Pre-Assessment'],
          ['sticky-note', 'Post-Assessment'],
          ['eye', 'View'],
        ] as const
      ).map(([icon, name]) => (
        <View key={name} style={styles.entry}>
          <Icon name={icon} size={AppConstants.ScaledPixel[18]} color={AppConstants.buttonColor} style={styles.icon} />
          <Text kind="small">{name}</Text>
        </View>
      ))}
    </View>
  </ChartPanel>
);

const promptColor = '#31708f';

const styles = StyleSheet.create({
  prompt: {
    marginBottom: 12,
    padding: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 12,
    backgroundColor: '#d9edf7',
  },
  pressed: { opacity: 0.6 },
  promptText: { flex: 1, color: promptColor },
  strong: { fontFamily: AppConstants.mediumFont },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 6 },
  spread: { justifyContent: 'space-between', columnGap: 10 },
  entry: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 6 },
});
