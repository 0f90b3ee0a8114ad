import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';

import type { SurveyListItem } from '../types';

/** Lines end only between the two dates. */
const dayText = (label: string, date: string) =>
  `${label} ${formatDate(date, 'DD MMMM YY', 'written') || '-'}`.replaceAll(' ', '\u00a0');

/** What the list shows of a survey. */
export function CellSurvey({ cellData }: { cellData: SurveyListItem }) {
  const isClosed = String(cellData.Status).toLowerCase() === 'closed';
  const { Closed, InProgress } = AppConstants.SurveyStatusColor;
  return (
    <View style={styles.cell}>
      <View style={styles.mark}>
        {isClosed ? (
          <View role="img" aria-label="Closed" style={[styles.closed, { backgroundColor: Closed }]} />
        ) : (
          <Icon name="check-circle" label="Open" size={AppConstants.ScaledPixel[24]} color={InProgress} />
        )}
      </View>
      <View style={styles.texts}>
        <Text kind="name">{cellData.Title}</Text>
        <Text kind="small" style={styles.days}>
          {`${dayText('Start:', cellData.StartDate)}, ${dayText('End:', cellData.EndDate)}`}
        </Text>
      </View>
      <Icon name="caret-right" size={AppConstants.ScaledPixel[18]} color={look.secondaryText} />
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { flexDirection: 'row', gap: 12, padding: 12, paddingVertical: 14 },
  mark: { width: 24, height: AppConstants.ScaledPixel[20], alignItems: 'center', justifyContent: 'center' },
  closed: { width: 18, height: 18, borderRadius: 9 },
  texts: { flex: 1, minWidth: 0, gap: 4 },
  days: { color: look.secondaryText },
});
