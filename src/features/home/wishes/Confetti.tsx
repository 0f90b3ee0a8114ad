import { StyleSheet, View } from 'react-native';

type Piece = [side: 'left' | 'right', edge: number, top: number, turn: number, color: string];

const [pink, teal, yellow, violet] = ['#f74d6b', '#00b8b0', '#ffb000', '#4e00ff'];
const pieces: Piece[] = [
  ['left', 30, 26, 20, pink],
  ['left', 84, 22, 10, teal],
  ['left', 64, 52, -20, yellow],
  ['left', 22, 91, 50, violet],
  ['left', 65, 112, 15, teal],
  ['right', 90, 20, -50, teal],
  ['right', 40, 30, -15, yellow],
  ['right', 61, 70, 40, violet],
  ['right', 23, 98, 70, pink],
  ['right', 73, 116, -25, pink],
];

/** Lies behind the photos. */
export const Confetti = () => (
  <View style={StyleSheet.absoluteFill}>
    {pieces.map(([side, edge, top, turn, backgroundColor], index) => (
      <View
        key={index}
        style={[styles.piece, { [side]: edge, top, backgroundColor, transform: [{ rotate: `${turn}deg` }] }]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ piece: { position: 'absolute', width: 10, height: 6, borderRadius: 2 } });
