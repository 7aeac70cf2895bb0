import { useEqualSelector } from '../../core/app/hooks';
import type { AppState } from '../../core/app/rootReducer';
import { PageSceneDescription } from '../../home/content/PageSceneDescription';
import { PageSceneTop } from '../../home/content/PageSceneTop';
import { eventSelector } from '../../home/programme/eventSlice';
import type { SceneProps } from '../../navigation/scenes/sceneConfig';
import type { InterestPoint } from '../places/interestPoint';
import { locationSelector } from '../places/locationSlice';
import { rideSelector } from '../places/rideSlice';

import { InformationLine } from './InformationLine';
import { PictureTiles } from './PictureTiles';
import { SheetPage } from './SheetPage';

const find = (id: string) => (state: AppState) =>
  locationSelector.location(state, id) ??
  rideSelector.getGame(state, id) ??
  eventSelector.events(state).find((event) => event.id === id);

/** A practical place, a stage, a game or an event in the map's sheet. */
export function ServiceSheet({ route }: SceneProps<'MAP_LOCATION_SERVICE_ITEM_SCREEN'>) {
  const place: InterestPoint | undefined = useEqualSelector(find(route.params.id));
  if (!place) return null;
  return (
    <SheetPage>
      <PageSceneTop noMedia isMapView page={place} />
      <InformationLine distance={place.distanceToUser} />
      <PictureTiles place={place} />
      <PageSceneDescription page={place} />
    </SheetPage>
  );
}
