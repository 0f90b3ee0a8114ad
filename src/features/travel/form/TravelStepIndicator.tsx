import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

interface TravelStepIndicatorProps {
  titles: string[];
  currentPage: number;
}

/** Shows which of the steps one is at. */
export const TravelStepIndicator = ({ titles, currentPage }: TravelStepIndicatorProps) => (
  <View role="list" style={styles.bar}>
    {titles.map((title, index) => {
      const isCurrent = index === currentPage;
      return (
        <View key={title} role="listitem" aria-current={isCurrent ? 'step' : undefined} style={styles.step}>
          {index > 0 && <View style={styles.line} />}
          <View style={[styles.circle, isCurrent && styles.currentCircle]} />
          <Text kind="caption" numberOfLines={2} style={[styles.title, isCurrent && styles.currentTitle]}>
            {title}
          </Text>
        </View>
      );
    })}
  </View>
);

const size = AppConstants.ScaledPixel[20];

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingTop: 8,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: look.hairline,
    backgroundColor: AppConstants.whiteColor,
  },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  /** From the last circle to this one. */
  line: {
    position: 'absolute',
    top: size / 2 - 1,
    left: '-50%',
    right: '50%',
    height: 2,
    marginHorizontal: size / 2 + 4,
    backgroundColor: look.violetOutline,
  },
  circle: {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 2,
    borderColor: look.violetOutline,
    backgroundColor: AppConstants.whiteColor,
  },
  currentCircle: { borderColor: AppConstants.tabBorderColor, backgroundColor: AppConstants.tabBorderColor },
  title: { textAlign: 'center' },
  currentTitle: { fontFamily: AppConstants.mediumFont, color: AppConstants.buttonColor },
});
