import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { reportWithPlace } from '@/features/park/area/parkLocation';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

/** The lists from which a restaurant can be opened, as named in the usage statistics. */
type FoodInterest = 'List' | 'Foodlist_alle' | 'Foodlist_book';

/**
 * Returns a function that opens a restaurant's page. From the map's list, it opens in the map's
 * sheet.
 */
export function useOpenRestaurant(
  { id, title = '' }: Pick<FoodRecord, 'id' | 'title'>,
  interestType: FoodInterest,
) {
  const dispatch = useAppDispatch();
  const isMap = interestType === 'List';
  return () => {
    dispatch(
      appLinkRequest(
        isMap
          ? scenes.getFoodItemBottomSheetScene(id)
          : scenes.getFoodScene(id, false, interestType),
      ),
    );
    reportWithPlace((inVelora) =>
      trackingServices.trackRestaurant('FOOD_LIST_SCENE', title, interestType, isMap, inVelora),
    );
  };
}
