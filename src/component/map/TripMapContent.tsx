import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import MapView, { Marker, Polyline, PROVIDER_GOOGLE } from 'react-native-maps';

import { getPosition } from '@/platform/location';

import { MapControls } from './MapControls';
import { fitDelay, freeEdge, pinPictures, pinSize } from './mapPins';
import { Picture } from '../basic/Picture';
import type { TripMapProps } from './TripMap';

export function TripMapContent({ region, trips }: TripMapProps) {
  const map = useRef<MapView>(null);
  useEffect(() => {
    const places = trips.flatMap(({ line }) => line);
    const fit = () => {
      if (places.length) map.current?.fitToCoordinates(places, { edgePadding: freeEdge, animated: true });
      else map.current?.animateToRegion(region);
    };
    const timer = setTimeout(fit, fitDelay);
    return () => clearTimeout(timer);
  }, [trips, region]);

  const locate = async () => {
    const place = await getPosition(10_000);
    if (typeof place === 'object') map.current?.animateCamera({ center: place });
  };
  const zoom = async (by: number) => {
    const camera = await map.current?.getCamera();
    map.current?.animateCamera({ zoom: (camera?.zoom ?? 15) + by });
  };

  return (
    <View style={styles.all}>
      <MapView
        ref={map}
        provider={PROVIDER_GOOGLE}
        initialRegion={region}
        customMapStyle={ground}
        showsUserLocation
        followsUserLocation
        showsMyLocationButton={false}
        toolbarEnabled={false}
        showsPointsOfInterests={false}
        showsTraffic={false}
        showsScale={false}
        style={styles.all}
      >
        {trips.flatMap(({ line, color, pins }, i) => [
          <Polyline key={`${i} edge`} coordinates={line} strokeColor="#fff" strokeWidth={10} {...lineLook} />,
          <Polyline key={`${i} line`} coordinates={line} strokeColor={color} strokeWidth={5} {...lineLook} />,
          ...pins.map(({ kind, title, text, ...place }, pin) => (
            <Marker key={`${i} ${pin}`} coordinate={place} title={title} description={text} anchor={tip} zIndex={2}>
              <Picture source={pinPictures[kind]} size={pinSize} />
            </Marker>
          )),
        ])}
      </MapView>
      <MapControls onLocate={locate} onZoom={zoom} />
    </View>
  );
}

const lineLook = { lineCap: 'round', lineJoin: 'round', geodesic: true, zIndex: 1 } as const;
const tip = { x: 0.5, y: 0.96 };

/** Nothing on it is as strong as a trip. */
const ground = [
  ['landscape', '#eeeef1'],
  ['poi.park', '#d9ebd5'],
  ['road', '#ffffff'],
  ['water', '#c9def0'],
].map(([featureType, color]) => ({ featureType, elementType: 'geometry', stylers: [{ color }] }));

const styles = StyleSheet.create({ all: { flex: 1 } });
