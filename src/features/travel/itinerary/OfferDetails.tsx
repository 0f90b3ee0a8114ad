import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DetailColumns } from '@/component/request/DetailColumns';
import { DetailRows } from '@/component/request/DetailRows';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { durationText, fareText, timesOf, type Offer } from './options';

type OptionButton = readonly [title: string, onPress: () => void, kind?: 'delete'];

interface OfferDetailsProps {
  offer: Offer;
  /** On the blue card of the chosen option. */
  isMarked: boolean;
  /** What can be pressed below, by its words. */
  buttons: (OptionButton | false)[];
}

/** Times, fare and conditions of one way to travel. */
export function OfferDetails({ offer, isMarked, buttons }: OfferDetailsProps) {
  const [first] = offer;
  const offered = buttons.filter((button): button is OptionButton => !!button);
  const labelStyle = isMarked && styles.onBlue;
  return (
    <View style={styles.details}>
      <DetailRows rows={timesOf(offer)} labelStyle={[styles.label, labelStyle]} style={styles.times} />
      <DetailColumns
        isLast={!offered.length}
        labelStyle={labelStyle}
        items={[
          ['Total Time', durationText(first.JourneyDuration), 'strong'],
          ['Total Fare', fareText(first, first.TravelFare), 'strong'],
          ['Ticketing Dead Line', first.TurnAroundTime],
          ['Date Change Charges', fareText(first, first.DateChangeCharges)],
          ['Cancellation Charges', fareText(first, first.CancellationCharges)],
          ['Baggage', first.Baggage],
          ['Source Of Itinerary Info', first.Comments, 'wide'],
        ]}
      />
      {offered.length > 0 && (
        <View style={styles.buttons}>
          {offered.map(([title, onPress, kind]) => (
            <Button
              key={title}
              small
              kind={kind ?? 'outline'}
              button_title={title}
              onPress={onPress}
              buttonStyle={styles.button}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  /** The first line of the times lies on that of the card. */
  details: { marginTop: -17 },
  times: { paddingHorizontal: 0, paddingBottom: 0 },
  label: { width: AppConstants.ScaledWidth[124] },
  onBlue: { color: look.textOnBlue },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 12 },
  button: { flexGrow: 1 },
});
