import { FlatList, StyleSheet, View } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { Screen } from '@/component/screen/Screen';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { whileBusy } from '@/core/messages';
import { useList } from '@/core/useList';

import { historyRow } from './historyRow';
import { getDayHistory } from './services';
import type { AttendanceHistoryRow } from './types';

/** The user's punches of today, the newest first. */
export function CheckInHistoryScreen() {
  const punches = useList(() => whileBusy(getDayHistory, 'Please wait...'), { isQuiet: true });
  const { rows } = punches;
  return (
    <Screen header_title="Checkin/Checkout History">
      <FlatList
        data={[...rows].reverse()}
        keyExtractor={({ Transid }) => String(Transid)}
        renderItem={({ item }) => <Punch punch={item} />}
        ItemSeparatorComponent={Line}
        ListEmptyComponent={<EmptyList list={punches} />}
        style={rows.length > 0 && styles.list}
        contentContainerStyle={rows.length === 0 && styles.empty}
      />
    </Screen>
  );
}

function Punch({ punch }: { punch: AttendanceHistoryRow }) {
  const { description, label, date, time } = historyRow(punch);
  return (
    <View style={styles.row}>
      <Text style={styles.description}>{description}</Text>
      <View style={styles.when}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.time}>{date}</Text>
        <Text style={styles.time}>{time}</Text>
      </View>
    </View>
  );
}

const Line = () => <View style={styles.line} />;

const { ScaledPixel, ScaledWidth } = AppConstants;
const styles = StyleSheet.create({
  empty: { flexGrow: 1 },
  list: {
    flexGrow: 0,
    margin: 16,
    marginTop: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppConstants.borderColor,
    backgroundColor: AppConstants.whiteColor,
  },
  line: { height: 1, backgroundColor: look.hairline },
  row: { flexDirection: 'row', alignItems: 'center', padding: 12, gap: 12 },
  description: { flex: 1, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[20] },
  when: { width: ScaledWidth[104], paddingLeft: 12, borderLeftWidth: 1, borderLeftColor: look.hairline },
  label: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18] },
  time: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18], color: look.secondaryText },
});
