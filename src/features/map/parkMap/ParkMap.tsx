import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import PhoneMap, { Marker, type Camera } from 'react-native-maps';

import { buildValues, isAndroid } from '@/core/config/buildConfig';
import { toPointsPerMetre, toZoom } from '@/features/map/map/mapPlane';
import { MAP_HEADING } from '@/features/park/area/parkArea';
import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { DISPLAY_HEIGHT } from '@/ui/theme/metrics';

import type { MapPin, MapView, ParkMapType } from './ParkMap.types';

/** Hides the map provider's own places between our pins. */
const hiddenPlaces = [
  { featureType: 'poi', stylers: [{ visibility: 'off' }] },
  { featureType: 'poi.business', stylers: [{ visibility: 'off' }] },
  { featureType: 'poi.government', stylers: [{ visibility: 'on' }] },
  { featureType: 'poi.park', stylers: [{ visibility: 'off' }] },
  { featureType: 'poi.park', elementType: 'labels.text', stylers: [{ visibility: 'off' }] },
  { featureType: 'transit', stylers: [{ visibility: 'off' }] },
];

/** Android has only Google's map, and without its key the app would crash. */
const isUnavailable = isAndroid() && !buildValues.GOOGLE_MAPS;

const MIN_ZOOM = 14;

/**
 * Apple's map has no zoom levels but a camera at some height in metres, which sees an angle of 30
 * degrees from top to bottom.
 */
const METRES_SEEN_PER_ALTITUDE = 2 * Math.tan(Math.PI / 12);
const toAltitude = (zoom: number) =>
  DISPLAY_HEIGHT / toPointsPerMetre(zoom) / METRES_SEEN_PER_ALTITUDE;
const readZoom = ({ zoom, altitude = 0 }: Camera) =>
  zoom ?? toZoom(DISPLAY_HEIGHT / (altitude * METRES_SEEN_PER_ALTITUDE));

const toCamera = ({ centre, zoom }: MapView): Camera => ({
  center: centre,
  zoom,
  altitude: toAltitude(zoom),
  heading: MAP_HEADING,
  pitch: 0,
});

export const ParkMap: ParkMapType = ({ ref, start, pins, onPinPress, visitor }) => {
  const map = useRef<PhoneMap>(null);
  const isReady = useRef(false);
  /** Google's map ignores moves until it has loaded, so the latest one waits. */
  const waiting = useRef<() => void>(undefined);
  useImperativeHandle(ref, () => ({
    getView: async () => {
      const camera = await map.current?.getCamera();
      return camera && { centre: camera.center, zoom: readZoom(camera) };
    },
    flyTo: (view, duration) => {
      const fly = () => map.current?.animateCamera(toCamera(view), { duration });
      if (isReady.current) fly();
      else waiting.current = fly;
    },
  }));
  const handleReady = () => {
    isReady.current = true;
    waiting.current?.();
    // Google's map says again that it is ready each time the visitor comes back to its tab.
    waiting.current = undefined;
  };
  if (isUnavailable) return null;
  return (
    <PhoneMap
      ref={map}
      mapType="satellite"
      customMapStyle={hiddenPlaces}
      initialCamera={toCamera(start)}
      minZoomLevel={MIN_ZOOM}
      showsBuildings={false}
      showsCompass={false}
      showsMyLocationButton={false}
      showsPointsOfInterests={false}
      showsUserLocation={Boolean(visitor)}
      toolbarEnabled={false}
      style={StyleSheet.absoluteFill}
      onMapReady={handleReady}
    >
      {pins.map((pin) => (
        <Pin key={pin.id} pin={pin} onPress={() => onPinPress(pin.id)} />
      ))}
    </PhoneMap>
  );
};

/** The map takes a snapshot of each pin, so the picture must have loaded first. */
function Pin({ pin, onPress }: { pin: MapPin; onPress: () => void }) {
  const { position, picture, label, active } = pin;
  const [drawn, setDrawn] = useState<ImageConfig>();
  return (
    <Marker
      coordinate={position}
      centerOffset={{ x: 0, y: -picture.height / 2 }}
      accessibilityLabel={label}
      zIndex={active ? 1 : 0}
      tracksViewChanges={drawn !== picture}
      onPress={onPress}
    >
      <Img imageConfig={picture} onLoad={() => setDrawn(picture)} />
    </Marker>
  );
}
