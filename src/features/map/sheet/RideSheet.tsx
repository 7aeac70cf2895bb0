import { StyleSheet, View } from 'react-native';

import { useEqualSelector } from '@/core/store/hooks';
import { RideBuy } from '@/features/map/rides/RideBuy';
import { RideDetails } from '@/features/map/rides/RideDetails';
import { RideTitle } from '@/features/map/rides/RideTitle';
import { useUpsaleImpression } from '@/features/map/rides/useUpsaleImpression';
import { rideSelector } from '@/features/park/places/rideSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { InformationLine } from './InformationLine';
import { PictureTiles } from './PictureTiles';
import { SheetPage } from './SheetPage';

/** A ride or a game in the map's sheet. */
export function RideSheet({ route }: SceneProps<'MAP_RIDE_ITEM_SCREEN'>) {
  const ride = useEqualSelector((state) => rideSelector.getRide(state, route.params.id));
  useUpsaleImpression(ride?.title, true);
  if (!ride) return <SheetPage />;
  return (
    <SheetPage key={ride.id} place={ride}>
      <RideTitle ride={ride} />
      <InformationLine isRide periods={ride.OpeningHoursPeriods} distance={ride.distanceToUser} />
      <View style={styles.buy}>
        <RideBuy ride={ride} />
      </View>
      <PictureTiles place={ride} />
      <RideDetails isMapView ride={ride} />
    </SheetPage>
  );
}

const styles = StyleSheet.create({ buy: { marginBottom: 24 } });
