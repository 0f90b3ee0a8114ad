import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** The first word that a status contains gives its colour. */
const colours = [
  ['pending', '#EBEB00'],
  ['approved', 'green'],
  ['reject', 'red'],
  ['pullback', 'orange'],
] as const;

export function dotColour(status: string | null | undefined) {
  const text = status?.toLowerCase() ?? '';
  return colours.find(([word]) => text.includes(word))?.[1];
}

/** The coloured mark of a request's status; the word itself stands beside it. */
export function StatusDot({ status, style }: { status: string | null | undefined; style?: StyleProp<ViewStyle> }) {
  const colour = dotColour(status);
  return (
    <View style={[style, styles.frame]}>{colour && <View style={[styles.dot, { backgroundColor: colour }]} />}</View>
  );
}

const styles = StyleSheet.create({
  frame: { marginRight: 10 },
  /** The thin ring lets the yellow stand out from white. */
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.18)' },
});
