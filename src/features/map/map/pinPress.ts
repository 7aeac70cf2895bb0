import { trackingServices } from '@/engagement/tracking/trackingServices';
import { Categories, type Category } from '@/features/park/places/categories';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';

import type { MarkerKind } from './markerKinds';

type PinPress = {
  /** The screen that opens in the map's sheet. */
  getScene: (id: string) => SceneConfig;
  report: (title: string, inVelora: boolean) => void;
};

const trackInMap =
  (track: typeof trackingServices.trackOther) => (title: string, inVelora: boolean) =>
    track(title, true, 'Map', inVelora);

const getServiceScene = scenes.getLocationItemServiceBottomSheetScene;

const pinPresses: Partial<Record<Category, PinPress>> = {
  [Categories.RIDES]: {
    getScene: scenes.getRideItemBottomSheetScene,
    report: trackInMap(trackingServices.trackSelectRide),
  },
  [Categories.FOOD_AND_DRINK]: {
    getScene: scenes.getFoodItemBottomSheetScene,
    report: (title, inVelora) =>
      trackingServices.trackRestaurant('MAP_TAB_SCENE', title, 'Map', true, inVelora),
  },
  [Categories.SERVICE]: {
    getScene: getServiceScene,
    report: trackInMap(trackingServices.trackInformation),
  },
  [Categories.SCENES]: {
    getScene: getServiceScene,
    report: trackInMap(trackingServices.trackOther),
  },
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

export const getPinPress = (category: Category) => pinPresses[category];
