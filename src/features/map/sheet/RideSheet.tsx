import { StyleSheet, View } from 'react-native';

import { useEqualSelector } from '../../core/app/hooks';
import type { SceneProps } from '../../navigation/scenes/sceneConfig';
import { getHoursToday } from '../openingHours/openingHours';
import { rideSelector } from '../places/rideSlice';
import { RideBuy } from '../rides/RideBuy';
import { RideDetails } from '../rides/RideDetails';
import { RideTitle } from '../rides/RideTitle';
import { useUpsaleImpression } from '../rides/useUpsaleImpression';

import { InformationLine } from './InformationLine';
import { PictureTiles } from './PictureTiles';
import { SheetPage } from './SheetPage';

/** A ride in the map's sheet; games have a place there, too. */
export function RideSheet({ route }: SceneProps<'MAP_RIDE_ITEM_SCREEN'>) {
  const { id } = route.params;
  const ride = useEqualSelector(
    (state) => rideSelector.getRide(state, id) ?? rideSelector.getGame(state, id),
  );
  useUpsaleImpression(ride?.title, true);
  if (!ride) return null;
  return (
    <SheetPage>
      <RideTitle ride={ride} />
      <InformationLine
        hours={getHoursToday(ride.OpeningHoursPeriods)}
        distance={ride.distanceToUser}
      />
      <View style={styles.buy}>
        <RideBuy ride={ride} />
      </View>
      <PictureTiles place={ride} />
      <RideDetails isMapView ride={ride} />
    </SheetPage>
  );
}

const styles = StyleSheet.create({ buy: { marginBottom: 24 } });
