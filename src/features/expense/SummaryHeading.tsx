import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { AddButton } from '@/component/screen/AddButton';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

interface SummaryHeadingProps {
  /** What all items ask for, as "EUR 850.40"; nothing while there is none. */
  sum: string;
  /** Where items can be added. */
  onAdd?: () => void;
}

/** Above the items of a claim. */
export const SummaryHeading = ({ sum, onAdd }: SummaryHeadingProps) => (
  <View style={styles.row}>
    <View style={styles.titles}>
      <Text role="heading" kind="small" style={styles.title}>
        Expense Summary
      </Text>
      {!!sum && <Text style={styles.sum}>{sum}</Text>}
    </View>
    {onAdd && <AddButton title="Add Expense" onPress={onAdd} />}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  titles: { flexGrow: 1, flexShrink: 1 },
  title: { fontFamily: AppConstants.mediumFont, color: look.secondaryText },
  sum: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.ScaledPixel[24],
    lineHeight: AppConstants.ScaledPixel[30],
  },
});
