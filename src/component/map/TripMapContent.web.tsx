import L from 'leaflet';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { settings } from '@/core/settings';

import { MapControls } from './MapControls';
import { fitDelay, freeEdge, pinPictures, pinSize } from './mapPins';
import type { MapPin, MapRegion, TripMapProps } from './TripMap';

export function TripMapContent({ region, trips }: TripMapProps) {
  const frame = useRef<HTMLDivElement>(null);
  const map = useRef<L.Map>(null);
  const own = useRef<L.CircleMarker>(null);

  useEffect(() => {
    const created = L.map(frame.current!, { zoomControl: false, attributionControl: false });
    map.current = created;
    created.fitBounds(boundsOf(region));
    L.control.attribution({ position: 'bottomleft', prefix: false }).addTo(created);
    L.tileLayer(settings.mapTilesURL, { maxZoom: 19, attribution: settings.mapCredit }).addTo(created);
    created.on('locationfound', ({ latlng }) => {
      if (own.current) own.current.setLatLng(latlng);
      else own.current = L.circleMarker(latlng, ownPlace).addTo(created);
    });
    created.locate({ watch: true, enableHighAccuracy: true });
    const resized = new ResizeObserver(() => created.invalidateSize({ pan: false }));
    resized.observe(frame.current!);
    return () => {
      resized.disconnect();
      // Else a zoom that is under way would end on a map that is gone.
      Object.assign(created, { _animatingZoom: false }).remove();
      own.current = null;
    };
  }, [region]);

  useEffect(() => {
    const layer = L.featureGroup().addTo(map.current!);
    for (const { line, color, pins } of trips) {
      const places = line.map(({ latitude, longitude }) => L.latLng(latitude, longitude));
      L.polyline(places, { color: '#fff', weight: 10, interactive: false }).addTo(layer);
      L.polyline(places, { color, weight: 5, interactive: false }).addTo(layer);
      for (const pin of pins) drawPin(pin).addTo(layer);
    }
    const fit = () => {
      if (!trips.length) return map.current?.fitBounds(boundsOf(region));
      map.current?.fitBounds(layer.getBounds(), {
        paddingTopLeft: [freeEdge.left, freeEdge.top],
        paddingBottomRight: [freeEdge.right, freeEdge.bottom],
        maxZoom: 17,
      });
    };
    const timer = setTimeout(fit, fitDelay);
    return () => {
      clearTimeout(timer);
      layer.remove();
    };
  }, [trips, region]);

  return (
    <View style={styles.all}>
      <style href="map" precedence="default">
        {css}
      </style>
      <div ref={frame} role="region" aria-label="Map" style={{ flex: 1 }} />
      <MapControls
        onLocate={() => own.current && map.current?.panTo(own.current.getLatLng())}
        onZoom={(by) => map.current?.setZoom(map.current.getZoom() + by)}
      />
    </View>
  );
}

const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  L.latLngBounds(
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  );

function drawPin({ kind, latitude, longitude, title, text }: MapPin) {
  const icon = L.icon({
    iconUrl: String(pinPictures[kind]), // on the page a picture gives its address
    iconSize: [pinSize, pinSize],
    iconAnchor: [pinSize / 2, pinSize - 2],
    tooltipAnchor: [pinSize / 2, -pinSize / 2],
  });
  const marker = L.marker([latitude, longitude], { icon, alt: `${title} ${text}` });
  marker.bindTooltip(`${title}<br /><b>${text}</b>`, { opacity: 1 });
  // A pointer that was elsewhere goes back there after a touch: what was pressed keeps its note until the next press.
  marker.off('mouseout').on('mouseout', () => {
    if (document.activeElement !== marker.getElement()) marker.closeTooltip();
  });
  return marker;
}

const ownPlace = {
  radius: 8,
  color: '#fff',
  weight: 3,
  fillColor: AppConstants.buttonColor,
  fillOpacity: 1,
  interactive: false,
};

/** What the library needs to lay out a map, and the look of the cards beside its pins. */
const css = `
.leaflet-container { overflow: hidden; background: #eeeef1; z-index: 0; -webkit-tap-highlight-color: transparent; touch-action: none; }
.leaflet-pane, .leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container, .leaflet-pane > svg, .leaflet-layer, .leaflet-tooltip { position: absolute; left: 0; top: 0; }
.leaflet-tile, .leaflet-marker-icon { user-select: none; -webkit-user-drag: none; }
.leaflet-tile { visibility: hidden; pointer-events: none; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-pane { z-index: 400; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-tooltip-pane { z-index: 650; }
.leaflet-map-pane svg { z-index: 200; pointer-events: none; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.leaflet-interactive { cursor: pointer; }
.leaflet-control-attribution { position: absolute; left: 0; bottom: 0; z-index: 800; padding: 1px 6px; background: rgba(255, 255, 255, 0.8); color: ${look.secondaryText}; font: 12px/16px ${AppConstants.regularFont}; }
.leaflet-control-attribution a { color: inherit; }
.leaflet-tooltip { padding: 8px 12px; border-radius: 7px; background: #fff; box-shadow: ${look.floatingShadow}; color: ${look.secondaryText}; font: 13px/19px ${AppConstants.regularFont}; white-space: nowrap; pointer-events: none; }
.leaflet-tooltip b { color: ${AppConstants.headerColor}; font: 14px/19px ${AppConstants.boldFont}; }
`;

const styles = StyleSheet.create({ all: { flex: 1 } });
