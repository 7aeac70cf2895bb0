import { useEqualSelector } from '@/core/store/hooks';
import { PriceCategoryRow } from '@/features/food/restaurants/PriceCategoryRow';
import { RestaurantContactButtons } from '@/features/food/restaurants/RestaurantContactButtons';
import { foodSelector } from '@/features/park/places/foodSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { PageSceneDescription } from '@/ui/content/PageSceneDescription';
import { PageSceneTop } from '@/ui/content/PageSceneTop';

import { InformationLine } from './InformationLine';
import { PictureTiles } from './PictureTiles';
import { SheetPage } from './SheetPage';

/** A restaurant in the map's sheet. */
export function FoodSheet({ route }: SceneProps<'MAP_FOOD_ITEM_SCREEN'>) {
  const place = useEqualSelector((state) =>
    foodSelector.foods(state).find(({ id }) => id === route.params.id),
  );
  if (!place) return <SheetPage />;
  return (
    <SheetPage key={place.id} place={place}>
      <PageSceneTop noMedia page={place} />
      <InformationLine
        periods={place.OpeningHoursPeriods}
        distance={place.distanceToUser}
        isOutsidePark={place.isOutsideOfVelora}
      />
      <PictureTiles place={place} />
      <PriceCategoryRow categories={place.categories} />
      <PageSceneDescription page={place} />
      <RestaurantContactButtons restaurant={place} />
    </SheetPage>
  );
}
