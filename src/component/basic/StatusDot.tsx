import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';

/** The first word that a status contains gives its colour. */
const colours = [
  ['pending', '#EBEB00'],
  ['approved', 'green'],
  ['reject', 'red'],
  ['pullback', 'orange'],
] as const;

export function dotColour(status: string | null | undefined) {
  const text = String(status ?? '').toLowerCase();
  return colours.find(([word]) => text.includes(word))?.[1];
}

const { Completed, Rejected, Other } = AppConstants.TNEStatusColor;
const stages: Record<string, string> = { completed: Completed, rejected: Rejected };

/** For what accounts handles: whether a journey or a claim is settled. */
export const stageColour = (status: string | null | undefined) => stages[String(status).toLowerCase()] ?? Other;

interface StatusDotProps {
  status?: string | null;
  /** Where the status itself does not tell the colour. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** The coloured mark of a request's status; the word itself stands beside it. */
export const StatusDot = ({ status, color = dotColour(status), style }: StatusDotProps) => (
  <View style={[style, styles.frame]}>{color && <View style={[styles.dot, { backgroundColor: color }]} />}</View>
);

const styles = StyleSheet.create({
  frame: { marginRight: 10 },
  /** The thin ring lets the yellow stand out from white. */
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.18)' },
});
