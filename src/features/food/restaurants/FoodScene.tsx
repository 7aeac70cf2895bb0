import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { OtherBookingButton } from '@/features/food/booking/OtherBookingButton';
import { TableBookingArea } from '@/features/food/booking/TableBookingArea';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import { foodSelector } from '@/features/park/places/foodSlice';
import { hasPosition } from '@/features/park/places/interestPoint';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { MediaGallery } from '@/ui/content/MediaGallery';
import { PageSceneDescription } from '@/ui/content/PageSceneDescription';
import { PageSceneTop } from '@/ui/content/PageSceneTop';
import { UnknownPage } from '@/ui/content/UnknownPage';
import { AppScrollView } from '@/ui/layout/AppScrollView';

import { PriceCategoryRow } from './PriceCategoryRow';
import { RestaurantContactButtons } from './RestaurantContactButtons';

/** The page of one restaurant. */
export function FoodScene({ route }: SceneProps<'FOOD_SCENE'>) {
  const { id, trackingInterestType } = route.params;
  const restaurant = useAppSelector(foodSelector.foods).find((food) => food.id === id);
  if (!restaurant) return <UnknownPage list="food" id={id} />;
  return (
    <AppScrollView
      shop
      backContent={<MediaGallery single page={restaurant} />}
      backContentHeight={300}
      topContentHeight={200}
    >
      <View style={styles.space} />
      <PageSceneTop noMedia page={restaurant} />
      <FoodFacts restaurant={restaurant} interestType={trackingInterestType} />
      <View style={styles.space} />
    </AppScrollView>
  );
}

function FoodFacts({
  restaurant,
  interestType,
}: {
  restaurant: FoodRecord;
  interestType?: string;
}) {
  const dispatch = useAppDispatch();
  const { id, categories, details, easyTableBookingPlaceToken: token } = restaurant;
  const showLocation = () =>
    void dispatch(appLinkRequest(scenes.getPageMapScene(id, 'FOOD_AND_DRINK')));
  return (
    <>
      {token ? (
        <TableBookingArea restaurant={restaurant} token={token} interestType={interestType} />
      ) : (
        details.booking && <OtherBookingButton url={details.booking} style={styles.other} />
      )}
      <PriceCategoryRow
        categories={categories}
        showLocation={hasPosition(restaurant) ? showLocation : undefined}
      />
      <PageSceneDescription page={restaurant} />
      <RestaurantContactButtons restaurant={restaurant} />
    </>
  );
}

const styles = StyleSheet.create({
  space: { height: 50 },
  other: { alignSelf: 'center', width: 250, marginBottom: 30 },
});
