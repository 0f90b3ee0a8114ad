import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { clockText } from './useClock';

interface TestHeadProps {
  /** Which question it is, as "2 of 3". */
  place: string;
  /** In seconds; empty when no time runs. */
  left?: number;
  /** For a time that is always short. */
  isUrgent?: boolean;
}

/** Stands above the questions of a test. */
export function TestHead({ place, left, isUrgent }: TestHeadProps) {
  const color = isUrgent ? look.delete : AppConstants.headerColor;
  return (
    <View style={styles.head}>
      <Text kind="small" style={styles.quiet}>
        Please answer all the questions and submit the test.
      </Text>
      <View style={styles.row}>
        <Text kind="name">{place}</Text>
        <View style={styles.time}>
          <Icon name="clock" size={AppConstants.ScaledPixel[20]} color={isUrgent ? color : look.secondaryText} />
          <Text role="timer" kind="name" style={{ color }}>
            {`Time Left: ${left === undefined ? 0 : clockText(left)}`}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 16, gap: 10 },
  quiet: { color: look.secondaryText },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 4 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
