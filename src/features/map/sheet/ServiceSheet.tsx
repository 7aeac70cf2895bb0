import type { AppState } from '@/core/store/appState';
import { useEqualSelector } from '@/core/store/hooks';
import type { InterestPoint } from '@/features/park/places/interestPoint';
import { locationSelector } from '@/features/park/places/locationSlice';
import { rideSelector } from '@/features/park/places/rideSlice';
import { eventSelector } from '@/features/park/programme/eventSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { PageSceneDescription } from '@/ui/content/PageSceneDescription';
import { PageSceneTop } from '@/ui/content/PageSceneTop';

import { InformationLine } from './InformationLine';
import { PictureTiles } from './PictureTiles';
import { SheetPage } from './SheetPage';

const find = (id: string) => (state: AppState) =>
  locationSelector.location(state, id) ??
  rideSelector.getRide(state, id) ??
  eventSelector.events(state).find((event) => event.id === id);

/** A service, a stage, a game or an event in the map's sheet. */
export function ServiceSheet({ route }: SceneProps<'MAP_LOCATION_SERVICE_ITEM_SCREEN'>) {
  const place: InterestPoint | undefined = useEqualSelector(find(route.params.id));
  if (!place) return <SheetPage />;
  return (
    <SheetPage key={place.id} place={place}>
      <PageSceneTop noMedia page={place} />
      <InformationLine distance={place.distanceToUser} />
      <PictureTiles place={place} />
      <PageSceneDescription page={place} />
    </SheetPage>
  );
}
