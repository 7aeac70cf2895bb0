import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import PhoneMap, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';

import { MAP_HEADING } from '../map/distance/parkArea';

import type { MapView, ParkMapType } from './ParkMap.types';

/** The provider's own signs would stand between ours. */
const hidden = [
  { featureType: 'poi', stylers: [{ visibility: 'off' }] },
  { featureType: 'poi.business', stylers: [{ visibility: 'off' }] },
  { featureType: 'poi.government', stylers: [{ visibility: 'on' }] },
  { featureType: 'poi.park', stylers: [{ visibility: 'off' }] },
  { featureType: 'poi.park', elementType: 'labels.text', stylers: [{ visibility: 'off' }] },
  { featureType: 'transit', stylers: [{ visibility: 'off' }] },
];

const FARTHEST = 14;
/** In metres; a provider that knows no zoom goes by it. */
const ALTITUDE = 750;

const toCamera = ({ centre, zoom }: MapView) => ({
  center: centre,
  zoom,
  altitude: ALTITUDE,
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
  return (
    <PhoneMap
      ref={map}
      provider={PROVIDER_GOOGLE}
      mapType="satellite"
      customMapStyle={hidden}
      initialCamera={toCamera(start)}
      minZoomLevel={FARTHEST}
      showsBuildings={false}
      showsCompass={false}
      showsMyLocationButton={false}
      showsPointsOfInterests={false}
      showsUserLocation={Boolean(visitor)}
      toolbarEnabled={false}
      style={StyleSheet.absoluteFill}
    >
      {pins.map(({ id, position, picture, label, active }) => (
        <Marker
          key={id}
          identifier={id}
          coordinate={position}
          image={picture.image as number}
          title={undefined}
          accessibilityLabel={label}
          zIndex={active ? 1 : 0}
          tracksViewChanges={false}
          onPress={() => onPinPress(id)}
        />
      ))}
    </PhoneMap>
  );
};
