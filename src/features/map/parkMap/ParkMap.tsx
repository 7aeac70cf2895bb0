import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import PhoneMap, { Marker, PROVIDER_DEFAULT, PROVIDER_GOOGLE } from 'react-native-maps';

import { buildValues, isAndroid } from '@/core/config/buildConfig';
import { MAP_HEADING } from '@/features/map/distance/parkArea';
import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';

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

/**
 * Without a Google key, iPhones use their own map. Android has no other map, and the app would
 * crash.
 */
const provider = buildValues.GOOGLE_MAPS ? PROVIDER_GOOGLE : PROVIDER_DEFAULT;
const isUnavailable = isAndroid() && !buildValues.GOOGLE_MAPS;

const MIN_ZOOM = 14;
/** Used by map providers that know no zoom levels; in metres. */
const ALTITUDE_METRES = 750;

const toCamera = ({ centre, zoom }: MapView) => ({
  center: centre,
  zoom,
  altitude: ALTITUDE_METRES,
  heading: MAP_HEADING,
  pitch: 0,
});

export const ParkMap: ParkMapType = ({ ref, start, pins, onPinPress, visitor }) => {
  const map = useRef<PhoneMap>(null);
  useImperativeHandle(ref, () => ({
    getView: async () => {
      const camera = await map.current?.getCamera();
      return camera && { centre: camera.center, zoom: camera.zoom ?? start.zoom };
    },
    flyTo: (view, duration) => map.current?.animateCamera(toCamera(view), { duration }),
  }));
  if (isUnavailable) return null;
  return (
    <PhoneMap
      ref={map}
      provider={provider}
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
