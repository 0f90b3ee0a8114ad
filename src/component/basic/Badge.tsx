import { View } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { Text } from './Text';

/** The red count over the upper right corner of the icon that it is drawn in; nothing for a count of 0. */
export function Badge({ count }: { count: number | null | undefined }) {
  if (!count || count < 0) return null;
  return (
    <View style={AppConstants.viewBadge}>
      <Text style={AppConstants.textBadge}>{count}</Text>
    </View>
  );
}
