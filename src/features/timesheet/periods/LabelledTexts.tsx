import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { unbroken } from '@/platform/unbroken';

export interface LabelledTextProps {
  label: string;
  value: string | number | null | undefined;
  isStrong?: boolean;
}

/** "Status: Open   Logged Hrs: 8.00" in a line: the labels in its colour, the values in that of texts. */
export const LabelledTexts = ({ texts }: { texts: LabelledTextProps[] }) =>
  texts.map(({ label, value, isStrong }, i) => (
    <Text key={label}>
      {i > 0 && '   '}
      {label}
      <Text style={[styles.value, isStrong && styles.strong]}>
        {typeof value === 'string' ? unbroken(value) : value}
      </Text>
    </Text>
  ));

const styles = StyleSheet.create({
  value: { color: AppConstants.headerColor },
  strong: { fontFamily: AppConstants.boldFont },
});
