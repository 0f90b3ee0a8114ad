/*
 * Puts a picture, a heading and the caller's fields on a FormScreen whose header title is empty.
 * It keeps no state: the values of the fields, their checks and what a press does all belong to
 * the screen that renders it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { FormScreen } from '@/component/screen/FormScreen';
import { Picture } from '@/component/basic/Picture';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';

interface PasswordFormProps {
  picture: ImageSourcePropType;
  title: string;
  /** The fields. */
  children: ReactNode;
  /**
   * Handed to FormScreen unchanged, so a check on the fields belongs inside onPress.
   */
  button: { title: string; onPress: () => void };
}

/** The look of both password screens. */
export const PasswordForm = ({ picture, title, children, button }: PasswordFormProps) => (
  <FormScreen header_title="" button={button}>
    <View style={styles.head}>
      <Picture source={picture} size={AppConstants.ScaledPixel[72]} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
    {children}
  </FormScreen>
);

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 16, marginTop: AppConstants.ScaledHeight[24], marginBottom: 14 },
  title: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.headerSize,
    lineHeight: AppConstants.ScaledPixel[28],
  },
});
