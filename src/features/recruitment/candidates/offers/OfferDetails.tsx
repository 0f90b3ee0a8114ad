import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { DetailColumns } from '@/component/request/DetailColumns';

import { PayLine } from '../PayLine';
import { toldIn, type OfferLine } from './offerLines';

interface OfferDetailsProps {
  lines: OfferLine[];
  /** The labels of what reads otherwise than before. */
  changes: string[];
  /** Told where the first of them begins, for the page to go there. */
  onChanged: (top: number) => void;
}

/** The pay and the terms; what has changed since it was read is marked. */
export function OfferDetails({ lines, changes, onChanged }: OfferDetailsProps) {
  const places = useRef<number[]>([]);
  const isChanged = (line: OfferLine) => toldIn(line).some(([label]) => changes.includes(label));
  const first = lines.findIndex(isChanged);
  const showFirst = useEffectEvent(() => {
    if (first >= 0) onChanged(places.current[first] ?? 0);
  });
  useEffect(() => showFirst(), [changes]);

  return lines.map((line, i) => (
    <View
      key={toldIn(line)[0][0]}
      onLayout={({ nativeEvent }) => {
        places.current[i] = nativeEvent.layout.y;
      }}
      style={[styles.line, isChanged(line) && styles.changed]}
    >
      {'total' in line ? (
        <PayLine {...line} />
      ) : (
        <DetailColumns items={line.map(([label, text]) => [label, text, line.length === 1 ? 'wide' : undefined])} />
      )}
    </View>
  ));
}

const styles = StyleSheet.create({
  /** From edge to edge of the card. */
  line: { marginHorizontal: -14, paddingHorizontal: 14 },
  changed: { backgroundColor: '#fcf8e3' },
});
