import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { now } from '@/core/dates';
import { showFlashMessage } from '@/core/messages';
import { useList } from '@/core/useList';

import { DayRangeFields } from '../DayRangeFields';
import type { DayRange } from '../formRules';

interface PlanPageProps<Row> {
  load: (from: string, to: string) => Promise<Row[]>;
  /** Nothing when there is nothing to draw. */
  chart: (rows: Row[]) => ReactNode;
}

/** The plan between two days, this month at first. */
export function PlanPage<Row>({ load, chart }: PlanPageProps<Row>) {
  const [days, setDays] = useState(thisMonth);
  const { rows, isLoading, failure, reload } = useList(() => load(days.from, days.to), { clearOnFailure: true });

  const change = (wanted: DayRange) => {
    const isStart = wanted.from !== days.from;
    if (wanted.from > wanted.to) {
      return showFlashMessage(
        isStart ? 'Start date cannot be greater then end date' : 'End date cannot be less then start date',
      );
    }
    setDays(wanted);
    reload();
  };

  return (
    <View style={styles.plan}>
      <View style={styles.days}>
        <DayRangeFields days={days} onChange={change} />
      </View>
      {!isLoading && (chart(rows) || <EmptyList text="No records to display." retry={failure && reload} />)}
    </View>
  );
}

const thisMonth = (): DayRange => ({
  from: now().startOf('month').format('YYYY-MM-DD'),
  to: now().endOf('month').format('YYYY-MM-DD'),
});

const styles = StyleSheet.create({ plan: { flex: 1 }, days: { marginHorizontal: 16, marginTop: 12 } });
