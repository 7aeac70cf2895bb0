import type { SharedValue } from 'react-native-reanimated';

import type { CarouselItem } from './carouselItems';

/** What the face of an item in a stack is handed. */
export type FaceProps<Item extends CarouselItem = CarouselItem> = {
  item: Item;
  /** Its place in the stack. */
  index: number;
  itemWidth: number;
  itemHeight: number;
  /** 0 in front, 1, 2, … behind it, towards -1 while it is swiped away. */
  progress: SharedValue<number>;
  /** Opens a ticket; all other faces know themselves where they lead. */
  onPress: () => void;
};
