import { StyleSheet, View, type ViewProps } from 'react-native';

import { look } from '@/core/look';

/** A see-through frame with the shadow of a card. */
export function Card({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.card, style]} />;
}

const styles = StyleSheet.create({ card: { borderRadius: 10, boxShadow: look.cardShadow } });
