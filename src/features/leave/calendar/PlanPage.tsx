/*
 * Puts two date fields above a chart, loads the rows for that range and lets the caller's chart
 * function draw them. While loading, or when the function returns nothing, the empty list takes
 * the chart's place.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import type { DayRange } from '@/controls/dayRange';
import { DayRangeFields } from '@/controls/DayRangeFields';
import { now } from '@/core/dates';
import { showFlashMessage } from '@/core/messages';
import { useList } from '@/core/useList';

interface PlanPageProps<Row> {
  load: (from: string, to: string) => Promise<Row[]>;
  /** Nothing when there is nothing to draw. */
  chart: (rows: Row[]) => ReactNode;
}

/** The plan between two days, this month at first. */
export function PlanPage<Row>({ load, chart }: PlanPageProps<Row>) {
  const [days, setDays] = useState(thisMonth);
  const plan = useList(() => load(days.from, days.to), { onFocus: true, clearOnFailure: true });

  const change = (wanted: DayRange) => {
    // Each field changes one end and keeps the other, so comparing the start alone tells which
    // message fits.
    const isStart = wanted.from !== days.from;
    // Text in the form YYYY-MM-DD sorts like the dates themselves. Equal ends pass as a range of
    // one day; a refused change leaves range and rows as they were.
    if (wanted.from > wanted.to) {
      return showFlashMessage(
        isStart ? 'Start date cannot be greater then end date' : 'End date cannot be less then start date',
      );
    }
    setDays(wanted);
    plan.reload();
  };

  return (
    <View style={styles.plan}>
      <View style={styles.days}>
        <DayRangeFields
          from={{ value: days.from, onChange: (from) => change({ ...days, from }) }}
          to={{ value: days.to, onChange: (to) => change({ ...days, to }) }}
        />
      </View>
      {(!plan.isLoading && chart(plan.rows)) || <EmptyList text="No records to display." list={plan} />}
    </View>
  );
}

/**
 * Handed to useState uncalled, so it runs on the first render only: opened in February 2026 it
 * gives 2026-02-01 to 2026-02-28.
 */
const thisMonth = (): DayRange => ({
  from: now().startOf('month').format('YYYY-MM-DD'),
  to: now().endOf('month').format('YYYY-MM-DD'),
});

const styles = StyleSheet.create({ plan: { flex: 1 }, days: { marginHorizontal: 16, marginTop: 12 } });
