import { Pressable, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Icon } from '../basic/Icon';
import { Text } from '../basic/Text';

interface ListHeadingProps {
  title: string;
  /** A red star: the list must not stay empty. */
  mandatory?: boolean;
  /** The words of the button that adds to the list. */
  addTitle: string;
  onAdd: () => void;
}

/** Above a list in a form, which grows by the button at the right. */
export const ListHeading = ({ title, mandatory, addTitle, onAdd }: ListHeadingProps) => (
  <View style={styles.row}>
    <Text role="heading" kind="title" style={styles.title}>
      {title}
      {mandatory && <Text style={styles.star}>{'\u00a0*'}</Text>}
    </Text>
    <Pressable role="button" aria-label={addTitle} onPress={onAdd} style={styles.target}>
      {({ pressed }) => (
        <View style={[styles.button, pressed && styles.pressed]}>
          <Icon name="plus" size={AppConstants.ScaledPixel[16]} color={AppConstants.buttonColor} />
          <Text kind="small" style={styles.addTitle}>
            {addTitle}
          </Text>
        </View>
      )}
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  /** On a narrow screen the button moves below a long title. */
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  title: { flexGrow: 1, flexShrink: 1 },
  star: { color: look.delete },
  target: { minHeight: AppConstants.ScaledHeight[44], marginLeft: 'auto', justifyContent: 'center' },
  button: {
    minHeight: AppConstants.ScaledHeight[36],
    paddingHorizontal: 11,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderWidth: 1.5,
    borderColor: look.violetOutline,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  pressed: { backgroundColor: look.paleViolet },
  addTitle: { fontFamily: AppConstants.boldFont, color: AppConstants.buttonColor },
});
