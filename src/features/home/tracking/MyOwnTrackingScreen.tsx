import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import { TripMap, type MapRegion } from '@/component/map/TripMap';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { confirm } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { store } from '@/core/store';
import { getUserInfo } from '@/core/user';
import { useRecord } from '@/core/useRecord';

import { GetMyTrackingData, GetOthersTrackingData, UpdateTrackingDetails } from './services';
import { TripFilter } from './TripFilter';
import { borders, readTrips, today } from './trips';

/** The trips of one day on a map: the user's own, or those that somebody in the team has submitted. */
export function MyOwnTrackingScreen({ route }: Partial<Given<'MY_OWN_LOCATION_TRACKING'>>) {
  const [user] = useState(() => getUserInfo()!);
  const { EmployeeID, EmployerId } = route?.params ?? { EmployeeID: user.EmployeeID, EmployerId: user.Employerid };
  const isOwn = sameId(EmployeeID, user.EmployeeID);

  const [span, setSpan] = useState(today);
  const tracked = useRecord(
    async () => {
      const asked = isOwn
        ? GetMyTrackingData(EmployerId, EmployeeID, ...borders(span))
        : GetOthersTrackingData(EmployerId, EmployeeID, span.day);
      return readTrips((await asked).payload);
    },
    { of: borders(span).join() },
  );
  const { record, failure, reload } = tracked;
  const { points, trips, time, distance } = record ?? nothing;

  const [region, setRegion] = useState<MapRegion>();
  useEffect(() => {
    const timer = setTimeout(() => setRegion(firstRegion()), opening);
    return () => clearTimeout(timer);
  }, []);

  // What could not be loaded again may be submitted by now. Submitted twice, it would have to be approved twice.
  const undecidedIn = (all: typeof points) => all.filter((point) => !(isOwn ? point.IsSubmitted : point.IsApproved));
  const undecided = failure ? [] : undecidedIn(points);
  const change = useChange(tracked);
  const [decide] = useAction(async () => {
    const question = `\nAre you sure you want to ${isOwn ? 'submit' : 'approve'} the tracking data?`;
    if (!(await confirm('Confirm?', question))) return;
    const ids = undecided.map(({ MobileTrackingId }) => MobileTrackingId).join();
    await change(UpdateTrackingDetails(EmployerId, EmployeeID, ids, true, !isOwn), {
      done: isOwn ? 'Tracking data submitted for approval.' : 'Tracking data approved.',
      isDone: (now) => {
        const left = undecidedIn(now?.points ?? []).map(({ MobileTrackingId }) => String(MobileTrackingId));
        return !ids.split(',').some((id) => left.includes(id));
      },
    });
  });

  const [isLeaving, setLeaving] = useState(false);
  useEffect(() => {
    const timer = isLeaving ? setTimeout(RootNavigation.goBack, closing) : undefined;
    return () => clearTimeout(timer); // the other "Back" was quicker
  }, [isLeaving]);

  return (
    <Screen white header_title={isOwn ? undefined : route?.params.EmployeeName} onPress={() => setLeaving(true)}>
      <View style={styles.map}>
        {region && <TripMap region={region} trips={isLeaving ? nothing.trips : trips} />}
        <TripFilter
          span={span}
          onChange={setSpan}
          hasTimes={isOwn}
          onRefresh={() => {
            setSpan(today());
            reload();
          }}
        />
      </View>
      <View style={styles.bar}>
        <View style={styles.totals}>
          <Text style={styles.total}>
            Total Time of travel: <Text style={styles.value}>{time}</Text>
          </Text>
          <Text style={styles.total}>
            Total Distance travelled: <Text style={styles.value}>{distance}</Text>
          </Text>
        </View>
        {undecided.length > 0 && (trips.length > 0 || !isOwn) && (
          <Button button_title={isOwn ? 'Submit' : 'Approve'} onPress={decide} buttonStyle={styles.button} />
        )}
      </View>
    </Screen>
  );
}

const nothing: ReturnType<typeof readTrips> = { points: [], trips: [], time: '0 hr 0 min', distance: '0 Km' };

/** In milliseconds: a map is slow to come and to go, so the screen moves first, and last. */
const opening = 1000;
const closing = 250;

/** Around the user, or the world as long as nobody knows where that is. */
function firstRegion(): MapRegion {
  const { currentLocation } = store.getState();
  return currentLocation
    ? { ...currentLocation, latitudeDelta: 0.011, longitudeDelta: 0.011 }
    : { latitude: 0, longitude: 0, latitudeDelta: 140, longitudeDelta: 126 };
}

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  map: { flex: 1, justifyContent: 'center', backgroundColor: '#eeeef1' },
  bar: {
    minHeight: 74,
    paddingHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderTopWidth: 1,
    borderColor: look.hairline,
  },
  totals: { flex: 1, gap: 2 },
  total: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[20] },
  value: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.infoSize },
  button: { minWidth: 108 },
});
