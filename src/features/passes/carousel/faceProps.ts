import type { SharedValue } from 'react-native-reanimated';

import type { CarouselItem } from './carouselItems';

/** Props of every component that renders an item of a stack. */
export type FaceProps<Item extends CarouselItem = CarouselItem> = {
  item: Item;
  /** Position in the stack, starting at 0. */
  index: number;
  itemWidth: number;
  itemHeight: number;
  /** 0 in front, 1, 2, … for the items behind, and towards -1 while swiped away. */
  progress: SharedValue<number>;
  /** Opens the ticket. Only tickets use it. */
  onPress: () => void;
};
