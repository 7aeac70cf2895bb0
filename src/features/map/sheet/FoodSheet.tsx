import { useEqualSelector } from '../../core/app/hooks';
import { foodSelector } from '../../food/places/foodSlice';
import { PriceCategoryRow } from '../../food/places/PriceCategoryRow';
import { RestaurantContactButtons } from '../../food/places/RestaurantContactButtons';
import { PageSceneDescription } from '../../home/content/PageSceneDescription';
import { PageSceneTop } from '../../home/content/PageSceneTop';
import type { SceneProps } from '../../navigation/scenes/sceneConfig';
import { getHoursToday } from '../openingHours/openingHours';

import { InformationLine } from './InformationLine';
import { PictureTiles } from './PictureTiles';
import { SheetPage } from './SheetPage';

/** A place to eat in the map's sheet. */
export function FoodSheet({ route }: SceneProps<'MAP_FOOD_ITEM_SCREEN'>) {
  const place = useEqualSelector((state) =>
    foodSelector.foods(state).find(({ id }) => id === route.params.id),
  );
  if (!place) return null;
  return (
    <SheetPage>
      <PageSceneTop noMedia isMapView page={place} />
      <InformationLine
        hours={getHoursToday(place.OpeningHoursPeriods)}
        distance={place.distanceToUser}
      />
      <PictureTiles place={place} />
      <PriceCategoryRow categories={place.categories} />
      <PageSceneDescription page={place} />
      <RestaurantContactButtons restaurant={place} />
    </SheetPage>
  );
}
