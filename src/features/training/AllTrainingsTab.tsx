import { StyleSheet, View } from 'react-native';

import { StatusDot } from '@/component/basic/StatusDot';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { whileBusy } from '@/core/messages';
import { recordsIn } from '@/core/useList';

import { ChartPanel } from './ChartPanel';
import { offeredTypes, wantedKinds } from './filter';
import { QuarterList } from './QuarterList';
import { GetAllTrainingGraphData, GetAllTrainingListData } from './services';
import { TrainingDonutChart } from './TrainingDonutChart';
import { useTrainingFilter } from './useTrainingFilter';
import { useTrainings } from './useTrainings';
import { useValuePopup } from './ValuePopup';

/** What the firm offers, and how many places the user has. */
export function AllTrainingsTab() {
  const [filters, setFilters] = useTrainingFilter('allTrainingFilters');
  const { trainingType, year, quarter, businessUnit } = filters;
  const trainings = useTrainings(() => GetAllTrainingListData(...wantedKinds(filters), year, quarter, businessUnit), {
    of: [trainingType, year, quarter, businessUnit].join('/'),
  });
  return (
    <QuarterList
      trainings={trainings}
      filter={{ appliedFilters: filters, onFilter: setFilters, trainingTypes: offeredTypes, showBusinessUnit: true }}
      emptyText="No records found."
      charts={<Charts />}
    />
  );
}

const counters = [
  ['IsInWaitingList', 'In Waiting List', AppConstants.isInWaitingListColor],
  ['PendingApproval', 'Approval Pending', AppConstants.pendingApprovalColor],
  ['ApprovedTrainings', 'Approved', AppConstants.approvedTrainingsColor],
  ['RejectedTrainings', 'Rejected', AppConstants.rejectedTrainingsColor],
] as const;

const categoryColours = ['#c781c7', '#c8bfe7', '#9298e8', '#72a2d6', '#a5a7a9', '#d0d0d0'];
const classroomColours = ['#5CB75C', '#B5E61D', '#3acae2', '#3a84e2'];
const onlineColours = ['#FFC90E', '#FF7F27', '#ff5b5b', '#ff376d'];
const furtherColour = '#afafaf';

const emptyRing = (key: string, colours: string[]): Record<string, any>[] => colours.map((_, i) => ({ [key]: i + 1 }));

function Charts() {
  const graph = useTrainings(async () => [(await whileBusy(GetAllTrainingGraphData)).payload]);
  const [showValues, valuePopup] = useValuePopup();
  const [places, classroom, online, categories] = [...(graph.rows[0] ?? [])].map((set) =>
    recordsIn(set as Record<string, any>[]),
  );
  const rings = [
    ['Available Training Categories', 'Training Categories', 'TrainingCategory', categoryColours, categories],
    ['Available Classroom Trainings', 'Classroom Trainings', 'Quarter', classroomColours, classroom],
    ['Available Online Trainings', 'Online Trainings', 'Quarter', onlineColours, online],
  ] as const;
  if (graph.failure && !graph.rows.length) {
    return (
      <ChartPanel title="Available Training Categories">
        <EmptyList list={graph} />
      </ChartPanel>
    );
  }
  return (
    <>
      <View style={styles.counters}>
        {counters.map(([field, label, color]) => {
          const count = parseInt(places?.[0]?.[field], 10) || 0;
          return (
            <View key={field} style={styles.counter}>
              <Text style={[styles.count, !count && styles.none]}>{count}</Text>
              <View style={styles.label}>
                <StatusDot color={count ? color : AppConstants.defaultColor} />
                <Text kind="small">{label}</Text>
              </View>
            </View>
          );
        })}
      </View>
      {rings.map(([title, type, key, colours, rows]) => (
        <ChartPanel key={title} title={title}>
          <TrainingDonutChart
            chartData={(rows ?? emptyRing(key, colours)).map((row, i) => ({
              key: row[key],
              value: row.TrainingCategoryCount ?? row.TotalTrainings,
              color: colours[i] ?? furtherColour,
            }))}
            onPress={(slice) => showValues({ title: type, rows: [slice] })}
          />
        </ChartPanel>
      ))}
      {valuePopup}
    </>
  );
}

const styles = StyleSheet.create({
  counters: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginBottom: 12 },
  counter: {
    flexBasis: '40%',
    flexGrow: 1,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  count: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.ScaledPixel[24],
    lineHeight: AppConstants.ScaledPixel[28],
  },
  none: { color: look.secondaryText },
  label: { flexDirection: 'row', alignItems: 'center' },
});
