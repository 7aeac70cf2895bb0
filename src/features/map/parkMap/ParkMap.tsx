import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useImperativeHandle, useRef, useState, type RefObject } from 'react';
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
const MAX_ZOOM = 20;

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

/**
 * Apple's map keeps its camera in a range. With a zoom level instead, the package would move the map
 * back by itself, also before it has shown the park, and turn it to the north.
 */
const zoomLimits = isAndroid()
  ? { minZoomLevel: MIN_ZOOM }
  : {
      cameraZoomRange: {
        minCenterCoordinateDistance: toAltitude(MAX_ZOOM),
        maxCenterCoordinateDistance: toAltitude(MIN_ZOOM),
      },
    };

export const ParkMap: ParkMapType = ({ ref, start, pins, onPinPress, visitor }) => {
  const map = useRef<PhoneMap>(null);
  const isReady = useRef(false);
  const isInFront = useIsFocused();
  const { mapKey, isLost } = useMapThatShowsPins(isReady);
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
    if (isLost.current) return;
    isReady.current = true;
    waiting.current?.();
    // Google's map says again that it is ready each time the visitor comes back to its tab.
    waiting.current = undefined;
  };
  if (isUnavailable) return null;
  return (
    <PhoneMap
      key={mapKey}
      ref={map}
      mapType="satellite"
      customMapStyle={hiddenPlaces}
      initialCamera={toCamera(start)}
      {...zoomLimits}
      // Google's map would also move to a pressed pin by itself.
      moveOnMarkerPress={false}
      showsBuildings={false}
      showsCompass={false}
      showsMyLocationButton={false}
      showsPointsOfInterests={false}
      // An iPhone's map goes on measuring the position while another tab is shown.
      showsUserLocation={Boolean(visitor) && isInFront}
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

/**
 * Google's map never shows its pins if the visitor has left it before it was ready. Then a new key
 * replaces the map when the visitor returns.
 */
function useMapThatShowsPins(isReady: RefObject<boolean>) {
  const [mapKey, setMapKey] = useState(0);
  const isLost = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (isLost.current) setMapKey((key) => key + 1);
      isLost.current = false;
      return () => void (isLost.current = isAndroid() && !isReady.current);
    }, [isReady]),
  );
  return { mapKey, isLost };
}

/** The map takes a snapshot of each pin, so the picture must have loaded first. */
function Pin({ pin, onPress }: { pin: MapPin; onPress: () => void }) {
  const { position, picture, label, active } = pin;
  const [drawn, setDrawn] = useState<ImageConfig>();
  return (
    <Marker
      coordinate={position}
      centerOffset={{ x: 0, y: -picture.height / 2 }}
      accessibilityLabel={label}
      // On iPhones a new order would remove the other pins for a moment.
      zIndex={isAndroid() && active ? 1 : 0}
      tracksViewChanges={drawn !== picture}
      onPress={onPress}
    >
      <Img imageConfig={picture} onLoad={() => setDrawn(picture)} />
    </Marker>
  );
}
