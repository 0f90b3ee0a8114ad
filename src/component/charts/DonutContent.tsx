import { arc, pie, type PieArcDatum } from 'd3-shape';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';

import AppConstants from '@/core/AppConstants';

import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';
import { partLook } from './partLook';

interface Slice {
  /** What a screen reader says before the number. */
  name: string;
  value: number;
  color: string;
  /** Leaves the number out. */
  isUnlabelled?: boolean;
  onPress?: () => void;
}

export interface DonutProps {
  slices: readonly Slice[];
  size?: number;
  /** A thin ring has its numbers on beads. */
  thin?: boolean;
}

/** Room around the ring for the beads. */
const margin = 14;
/** Room for a number: phones give a text no more than what it lies in has. */
const room = 80;

export function DonutContent({ slices, size = AppConstants.ScaledPixel[200], thin }: DonutProps) {
  const share = useGrowth();
  const radius = size / 2;
  const ring = arc<PieArcDatum<Slice>>()
    .innerRadius(radius * (thin ? 0.9 : 0.8))
    .outerRadius(radius);
  const parts = pie<Slice>()
    .sort(null)
    .value(({ value }) => value)
    .endAngle(2 * Math.PI * share)([...slices]);
  const middle = radius + margin;

  return (
    <View style={{ width: 2 * middle, height: 2 * middle }}>
      <Svg width={2 * middle} height={2 * middle}>
        <G x={middle} y={middle}>
          {parts.map((part) => (
            <Path
              key={part.index}
              d={ring(part)!}
              fill={part.data.color}
              stroke={partLook(part.data.color).edge}
              onPress={part.data.onPress}
            />
          ))}
        </G>
      </Svg>
      {parts.map((part) => {
        const { name, value, color, isUnlabelled, onPress } = part.data;
        const [x, y] = ring.centroid(part);
        return (
          !isUnlabelled && (
            <View
              key={part.index}
              pointerEvents="box-none"
              style={[styles.place, { left: middle + x - room / 2, top: middle + y - room / 2 }]}
            >
              <Pressable
                role={onPress ? 'button' : 'img'}
                aria-label={`${name}: ${value}`}
                disabled={!onPress}
                onPress={onPress}
                style={thin && [styles.bead, { backgroundColor: color }]}
              >
                <Text style={[styles.number, { color: partLook(color).text }]}>{value}</Text>
              </Pressable>
            </View>
          )
        );
      })}
    </View>
  );
}

/** Goes from nothing to the whole. */
function useGrowth() {
  const [share, setShare] = useState(0);
  useEffect(() => {
    const value = new Animated.Value(0);
    value.addListener((given) => setShare(given.value));
    const animation = Animated.timing(value, { toValue: 1, duration: 400, useNativeDriver: false });
    animation.start();
    return () => animation.stop();
  }, []);
  return share;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', width: room, height: room, alignItems: 'center', justifyContent: 'center' },
  bead: {
    height: AppConstants.ScaledPixel[28],
    minWidth: AppConstants.ScaledPixel[28],
    paddingHorizontal: 8,
    justifyContent: 'center',
    borderRadius: 14,
  },
  number: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize, textAlign: 'center' },
});
