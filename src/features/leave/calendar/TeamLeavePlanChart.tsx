/*
 * Draws one bar per team member inside PlanPage, which supplies the rows for the chosen dates.
 * Pressing a bar stores that person's name, which opens the popup, serves as its title and selects
 * the rows for its text; closing clears it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { StackedBars } from '@/component/charts/StackedBars';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';

import { ChartCard } from './ChartCard';
import { PlanPage } from './PlanPage';
import { evenTicks, planParts, teamBars, teamDetails } from './leavePlan';
import { getTeamLeavePlanChart } from './services';
import type { TeamLeavePlanItem } from './types';

/** The plan of each person in the team. */
export function TeamLeavePlanChart() {
  const [person, setPerson] = useState('');

  const chart = (rows: TeamLeavePlanItem[]) => {
    // Only the number of ticks is used from here, the values are spaced anew by evenTicks: an end
    // of 27 with four ticks becomes 0, 10, 20.
    const { bars, end, ticks } = teamBars(rows);
    // Rows whose codes are all unknown to planParts give no bars either, so PlanPage shows its
    // empty list for them too.
    if (!bars.length) return null;
    return (
      <>
        <ChartCard legend={planParts}>
          <StackedBars
            bars={bars}
            end={end}
            ticks={evenTicks(end, ticks.length)}
            nameShare={0.4}
            onPress={({ name }) => setPerson(name)}
          />
        </ChartCard>
        <PopupFrame visible={!!person} title={person} closesOutside onClose={() => setPerson('')}>
          <ScrollView contentContainerStyle={styles.details}>
            <Text style={styles.lines}>{teamDetails(rows, person)}</Text>
          </ScrollView>
        </PopupFrame>
      </>
    );
  };
  return <PlanPage load={getTeamLeavePlanChart} chart={chart} />;
}

const styles = StyleSheet.create({
  details: { padding: 16, paddingTop: 8 },
  lines: { fontSize: AppConstants.infoSize, lineHeight: AppConstants.ScaledPixel[20] },
});
