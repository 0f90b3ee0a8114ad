import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Pressable } from './Pressable';
import { Text } from './Text';

interface TextLinkProps {
  title: string;
  onPress: () => void;
  /** What the link belongs to; it stands at the left, the link at the right. */
  label?: string;
}

/** An underlined text that leads somewhere. All of its row can be pressed. */
export const TextLink = ({ title, onPress, label }: TextLinkProps) => (
  <Pressable
    role="button"
    aria-label={title}
    onPress={onPress}
    style={({ pressed }) => [styles.row, !!label && styles.apart, pressed && styles.pressed]}
  >
    {!!label && (
      <Text kind="small" style={styles.label}>
        {label}
      </Text>
    )}
    <View style={styles.line}>
      <Text kind="name" style={styles.title}>
        {title}
      </Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  apart: { justifyContent: 'space-between' },
  pressed: { opacity: 0.5 },
  label: { flexShrink: 1, color: look.secondaryText },
  line: { borderBottomWidth: 1.5, borderColor: AppConstants.buttonColor },
  title: { color: AppConstants.buttonColor },
});
