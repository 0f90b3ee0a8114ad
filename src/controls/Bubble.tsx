import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

/** Of a line that the other one has not got: it goes out later, or was lost on the way. */
export type BubbleState = 'waiting' | 'lost';

interface BubbleProps {
  text: string;
  time: string;
  isOwn: boolean;
  /** The line before it is of the other one. */
  isAnswer: boolean;
  state?: BubbleState;
  onPressLost: () => void;
}

/** What one of two people has said to the other. */
export function Bubble({ text, time, isOwn, isAnswer, state, onPressLost }: BubbleProps) {
  const isLost = state === 'lost';
  const place = [styles.bubble, isOwn ? styles.own : styles.other, isAnswer && styles.answer];
  const words = <Text style={styles.text}>{text}</Text>;
  if (isLost) {
    return (
      <Pressable
        role="button"
        onPress={onPressLost}
        style={({ pressed }) => [...place, styles.lost, pressed && styles.pressed]}
      >
        {words}
        <View style={styles.foot}>
          <Icon name="arrow-clockwise" size={AppConstants.ScaledPixel[14]} color={look.delete} />
          <Text kind="caption" style={styles.notSent}>
            Not sent
          </Text>
        </View>
      </Pressable>
    );
  }
  return (
    <View accessible style={place}>
      {isOwn && <Text style={styles.unseen}>You</Text>}
      {words}
      <View style={styles.foot}>
        <Text kind="caption" style={isOwn && styles.onViolet}>
          {time}
        </Text>
        {state === 'waiting' && (
          <View role="img" aria-label="Waiting">
            <Icon name="clock" size={AppConstants.ScaledPixel[14]} color={onViolet} />
          </View>
        )}
      </View>
    </View>
  );
}

/** The grey of other captions is too pale there. */
const onViolet = '#5c5c70';

const styles = StyleSheet.create({
  bubble: {
    maxWidth: 286,
    marginTop: 6,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
  },
  other: { alignSelf: 'flex-start', boxShadow: look.cardShadow },
  own: { alignSelf: 'flex-end', backgroundColor: '#e4d9ff' },
  answer: { marginTop: 14 },
  lost: {
    paddingHorizontal: 10.5,
    paddingVertical: 6.5,
    borderWidth: 1.5,
    borderColor: look.delete,
    backgroundColor: AppConstants.whiteColor,
  },
  pressed: { opacity: 0.5 },
  /** Its colour and side tell it to others. */
  unseen: { position: 'absolute', height: 1, color: 'transparent', pointerEvents: 'none', userSelect: 'none' },
  text: { fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[21] },
  foot: { marginTop: 2, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 5 },
  onViolet: { color: onViolet },
  notSent: { fontFamily: AppConstants.mediumFont, color: look.delete },
});
