import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';

interface HeadingProps {
  title: string;
  /** What is settled, after a check mark. */
  done?: string | false;
  children?: ReactNode;
}

/** Above a list of the request, with what can be reported about it. */
export const Heading = ({ title, done, children }: HeadingProps) => (
  <View style={[styles.heading, !children && styles.close]}>
    <Text role="heading" kind="title" style={styles.title}>
      {title}
    </Text>
    {done ? (
      <>
        <Icon name="check" size={AppConstants.ScaledPixel[18]} color={AppConstants.TNEStatusColor.Completed} />
        <Text kind="small">{done}</Text>
      </>
    ) : (
      children
    )}
  </View>
);

const styles = StyleSheet.create({
  heading: { minHeight: AppConstants.ScaledHeight[44], flexDirection: 'row', alignItems: 'center' },
  /** To its list; a button there needs more room. */
  close: { marginBottom: -8 },
  title: { flex: 1 },
});
