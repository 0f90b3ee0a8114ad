/*
 * Draws the user's own leave plan as bars for the parts of the plan or as a ring of the kinds of
 * leave. PlanPage owns the date range and the loading and calls the chart function here with the
 * rows, from which the leavePlan helpers derive bars, legend and details. The chosen view and the
 * popup state are kept outside that function, so they survive a change of dates. Pressing a bar or
 * a slice opens the same popup for all kinds.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Donut } from '@/component/charts/Donut';
import { StackedBars } from '@/component/charts/StackedBars';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';

import { ChartCard } from './ChartCard';
import { ViewSwitch } from './ViewSwitch';
import { PlanPage } from './PlanPage';
import { ownBars, ownLeaves, ownLegend } from './leavePlan';
import { getEmployeeLeavePlanChart } from './services';
import type { LeavePlanItem } from './types';

/**
 * The literal names type both the state and the switch. A third entry would need its own branch
 * below, since whatever is not 'bars' is drawn as the ring.
 */
const views = [
  { name: 'bars', icon: 'chart-bar-horizontal', label: 'Bars' },
  { name: 'donut', icon: 'chart-donut', label: 'Ring' },
] as const;

/** The user's own plan by kind of leave. */
export function MyLeavePlanChart() {
  const [view, setView] = useState<(typeof views)[number]['name']>('bars');
  const [isOpen, setOpen] = useState(false);
  const open = () => setOpen(true);

  const chart = (rows: LeavePlanItem[]) => {
    // Null makes PlanPage show its empty list; an element would count as content even if it drew
    // nothing.
    if (!rows.length) return null;
    // Holds only kinds with days above zero, so it can be empty although there are rows, for
    // example with a lone balance of -3. The ring is then left out and its space stays. Slices
    // below 5 days go unlabelled: 4.5 has no label, 5 has one.
    const leaves = ownLeaves(rows);
    return (
      <ScrollView>
        <ChartCard legend={ownLegend(rows)}>
          <View style={styles.switch}>
            <ViewSwitch options={views} chosen={view} onChange={setView} />
          </View>
          {view === 'bars' ? (
            <StackedBars {...ownBars(rows)} nameShare={4 / 9} onPress={open} />
          ) : (
            <View style={styles.ring}>
              {leaves.length > 0 && (
                <Donut
                  thin
                  slices={leaves.map(({ name, value, color }) => ({
                    name,
                    value,
                    color,
                    isUnlabelled: value < 5,
                    onPress: open,
                  }))}
                />
              )}
            </View>
          )}
        </ChartCard>
        <PopupFrame visible={isOpen} label="Leave plan" closesOutside onClose={() => setOpen(false)}>
          <ScrollView contentContainerStyle={styles.details}>
            {leaves.map(({ name, lines }) => (
              <View key={name}>
                <Text style={styles.name}>{name}</Text>
                <Text style={styles.lines}>{lines}</Text>
              </View>
            ))}
          </ScrollView>
        </PopupFrame>
      </ScrollView>
    );
  };
  return <PlanPage load={getEmployeeLeavePlanChart} chart={chart} />;
}

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  switch: { marginTop: -12, marginRight: -10 },
  ring: { minHeight: 234, alignItems: 'center', justifyContent: 'center' },
  details: { padding: 20, gap: 14 },
  name: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[22] },
  lines: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[20] },
});
