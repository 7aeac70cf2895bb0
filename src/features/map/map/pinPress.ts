import { trackingServices } from '@/engagement/tracking/trackingServices';
import { Categories, type Category } from '@/features/map/places/categories';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';

import type { MarkerKind } from './markerKinds';

type Pressed = {
  /** The screen that opens in the map's sheet. */
  getScene: (id: string) => SceneConfig;
  report: (title: string, inVelora: boolean) => void;
};

const inMap = (track: typeof trackingServices.trackOther) => (title: string, inVelora: boolean) =>
  track(title, true, 'Map', inVelora);

const service = scenes.getLocationItemServiceBottomSheetScene;

const pressed: Partial<Record<Category, Pressed>> = {
  [Categories.RIDES]: {
    getScene: scenes.getRideItemBottomSheetScene,
    report: inMap(trackingServices.trackSelectRide),
  },
  [Categories.FOOD_AND_DRINK]: {
    getScene: scenes.getFoodItemBottomSheetScene,
    report: (title, inVelora) =>
      trackingServices.trackRestaurant('MAP_TAB_SCENE', title, 'Map', true, inVelora),
  },
  [Categories.SERVICE]: { getScene: service, report: inMap(trackingServices.trackInformation) },
  [Categories.SCENES]: { getScene: service, report: inMap(trackingServices.trackOther) },
};

const categories: Partial<Record<MarkerKind, Category>> = {
  ride: Categories.RIDES,
  food: Categories.FOOD_AND_DRINK,
  game: Categories.SCENES,
  scene: Categories.SCENES,
  star: Categories.SCENES,
};

/**
 * The category of the place behind a pin. The map of a single page needs it, as it can open from
 * any category.
 */
export const getCategoryOfPin = (kind: MarkerKind): Category =>
  categories[kind] ?? Categories.SERVICE;

export const getPinPress = (category: Category) => pressed[category];
