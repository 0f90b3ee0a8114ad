import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

/** Without a value, the amount is on its way. */
type Amount = readonly [label: string, value: string | undefined];

interface PayLineProps {
  total: Amount;
  /** What it is made of. */
  parts: readonly Amount[];
  /** The one to decide by. */
  isMain?: boolean;
}

/** What somebody earns or wants to: the total, and beside it what it is made of. */
export const PayLine = ({ total: [label, value], parts, isMain }: PayLineProps) => (
  <View>
    <View style={styles.line}>
      <View style={styles.total}>
        <Text kind="caption">{label}</Text>
        {value === undefined ? <Awaited /> : <Text style={[styles.sum, isMain && styles.main]}>{value}</Text>}
      </View>
      <View style={styles.parts}>
        {parts.map(([partLabel, partValue]) => (
          <View key={partLabel}>
            <Text kind="caption">{partLabel}</Text>
            {partValue === undefined ? <Awaited /> : <Text style={styles.part}>{partValue}</Text>}
          </View>
        ))}
      </View>
    </View>
    <DashedLine />
  </View>
);

/** Stands for an amount that has not come. */
const Awaited = () => <View role="img" aria-label="Not there yet" style={styles.awaited} />;

const { ScaledPixel } = AppConstants;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 6, paddingVertical: 8 },
  /** On narrow screens the parts go below. */
  total: { flexGrow: 1, flexBasis: 136 },
  parts: { flexGrow: 1, flexBasis: 136, gap: 4 },
  sum: { fontFamily: AppConstants.boldFont, fontSize: ScaledPixel[20], lineHeight: ScaledPixel[26] },
  main: { fontSize: ScaledPixel[28], lineHeight: ScaledPixel[34] },
  awaited: { width: 72, height: 14, marginVertical: 2, borderRadius: 4, backgroundColor: look.hairline },
  part: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18] },
});
