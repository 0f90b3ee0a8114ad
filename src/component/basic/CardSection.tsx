import { StyleSheet, View, type ViewProps } from 'react-native';

import AppConstants from '@/core/AppConstants';

export function CardSection({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.section, style]} />;
}

const styles = StyleSheet.create({
  section: { padding: 20, borderRadius: 7, backgroundColor: AppConstants.whiteColor },
});
