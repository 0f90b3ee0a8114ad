import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Icon } from '../basic/Icon';
import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';

interface AddButtonProps {
  title: string;
  onPress: () => void;
}

/** Beside the heading of a list that it adds to. */
export const AddButton = ({ title, onPress }: AddButtonProps) => (
  <Pressable role="button" aria-label={title} onPress={onPress} style={styles.target}>
    {({ pressed }) => (
      <View style={[styles.button, pressed && styles.pressed]}>
        <Icon name="plus" size={AppConstants.ScaledPixel[16]} color={AppConstants.buttonColor} />
        <Text kind="small" style={styles.title}>
          {title}
        </Text>
      </View>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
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
  title: { fontFamily: AppConstants.boldFont, color: AppConstants.buttonColor },
});
