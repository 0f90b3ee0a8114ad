import { StyleSheet, View } from 'react-native';

import { Pressable } from '@/component/basic/Pressable';
import AppConstants from '@/core/AppConstants';
import type { Id } from '@/core/types';

interface RatingsProps<Level> {
  /** What is rated, for screen readers. */
  label: string;
  /** The scale, from the lowest level up. */
  arrRatingDetails: readonly Level[];
  /** The field of a level that a rating holds; it rises with the level. */
  position: keyof Level;
  /** The field that says what a level means, for screen readers. */
  description?: keyof Level;
  value: Id | null | undefined;
  /** Without it, the dots can only be read. A press on the present rating takes it away, and 0 is told. */
  onRatingSelected?: (value: Id, level: Level) => void;
}

/** A rating as a row of dots: filled up to its level. */
export function Ratings<Level>({ label, arrRatingDetails: levels, position, value, ...rest }: RatingsProps<Level>) {
  const { description, onRatingSelected } = rest;
  const rating = Number(value) || 0;
  const idOf = (level: Level) => level[position] as Id;
  const isReached = (level: Level) => Number(idOf(level)) <= rating;
  const wordsOf = (index: number) => {
    const meaning = description && levels[index]?.[description];
    return `${index + 1} of ${levels.length}${meaning ? `, ${meaning}` : ''}`;
  };

  if (!onRatingSelected) {
    const reached = levels.filter(isReached).length;
    return (
      <View role="img" aria-label={`${label}: ${reached ? wordsOf(reached - 1) : 'not rated'}`} style={styles.row}>
        {levels.map((level, index) => (
          <View key={index} style={[styles.small, isReached(level) ? styles.full : !reached && styles.unrated]} />
        ))}
      </View>
    );
  }
  return (
    <View role="radiogroup" aria-label={label} style={styles.choices}>
      {levels.map((level, index) => {
        const isChosen = Number(idOf(level)) === rating;
        return (
          <Pressable
            key={index}
            role="radio"
            aria-label={wordsOf(index)}
            aria-checked={isChosen}
            onPress={() => onRatingSelected(isChosen ? 0 : idOf(level), level)}
            style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
          >
            <View style={[styles.dot, isReached(level) && styles.full]} />
          </Pressable>
        );
      })}
    </View>
  );
}

const { ScaledPixel, buttonColor } = AppConstants;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  small: {
    width: ScaledPixel[14],
    height: ScaledPixel[14],
    borderRadius: ScaledPixel[7],
    borderWidth: 1.5,
    borderColor: buttonColor,
  },
  unrated: { borderColor: '#b9b9c6' },
  full: { backgroundColor: buttonColor },
  /** The first and the last dot stand at the edges, though a finger has more room around them. */
  choices: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -(44 - ScaledPixel[24]) / 2 },
  choice: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  dot: {
    width: ScaledPixel[24],
    height: ScaledPixel[24],
    borderRadius: ScaledPixel[12],
    borderWidth: 1.5,
    borderColor: buttonColor,
  },
});
