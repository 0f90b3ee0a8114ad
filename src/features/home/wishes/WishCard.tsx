import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommentBox } from '@/component/request/CommentBox';
import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import type { CelebrationEntry } from './types';
import { kindOf, nameAndDesignation } from './celebration';

interface WishCardProps {
  entry: CelebrationEntry;
  wish: string;
  onChange: (wish: string) => void;
  style: StyleProp<ViewStyle>;
}

/** Who celebrates what, and what the user wishes them. */
export function WishCard({ entry, wish, onChange, style }: WishCardProps) {
  const { name, designation } = nameAndDesignation(entry);
  return (
    <View style={[styles.card, style]}>
      <EmployeePhoto employeeId={entry.EmployeeId} style={styles.photo} />
      <Text style={styles.kind}>{kindOf(entry)}</Text>
      <Text role="heading" style={styles.name}>
        {name}
      </Text>
      <Text style={styles.designation}>{designation}</Text>
      <CommentBox
        aria-label={`Wish for ${name}`}
        placeholder="Your wish"
        value={wish}
        onChangeText={onChange}
        autoCorrect
        spellCheck
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        style={styles.wish}
      />
    </View>
  );
}

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  card: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 20, paddingTop: 24 },
  photo: { width: ScaledPixel[96], height: ScaledPixel[96], borderRadius: ScaledPixel[48] },
  kind: {
    marginTop: 14,
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.infoSize,
    lineHeight: ScaledPixel[20],
    color: look.secondaryText,
  },
  name: {
    marginTop: 2,
    paddingHorizontal: 24,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.headerSize,
    lineHeight: ScaledPixel[28],
    textAlign: 'center',
  },
  designation: {
    marginTop: 4,
    marginBottom: 20,
    fontSize: AppConstants.infoSize,
    lineHeight: ScaledPixel[18],
    textAlign: 'center',
    color: look.secondaryText,
  },
  /** At the same height on all cards, however many lines their names take. */
  wish: { alignSelf: 'stretch', marginTop: 'auto' },
});
