import { useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAnimatedReaction, useSharedValue, type SharedValue } from 'react-native-reanimated';
import {
  Carousel,
  type CarouselItemAnimation,
  type CarouselPanGesture,
  type CarouselRef,
} from 'react-native-reanimated-carousel';
import { scheduleOnRN } from 'react-native-worklets';

export type PagerHandle = { scrollTo: (index: number) => void };

export type PagerProps<Item> = {
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  /** `progress` is 0 in front, 1 for the next item, -1 for the one before. */
  renderItem: (item: Item, index: number, progress: SharedValue<number>) => ReactElement;
  /** So far a finger goes from one item to the next. */
  pageWidth: number;
  startIndex?: number;
  /** Where an item lies, by its progress; without it the items lie side by side. */
  place?: CarouselItemAnimation;
  /** Follows the pager in pages, with all between two of them. */
  position?: SharedValue<number>;
  /** Told whenever another item comes to the front. */
  onFront?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PagerHandle>;
};

const rest = { type: 'spring', damping: 24, stiffness: 190, mass: 0.8 } as const;

/** Sideways is ours; up and down belongs to whatever scrolls around the pager. */
function leaveScrollingAlone(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-10, 10]).failOffsetY([-14, 14]);
  gesture.config.touchAction = 'pan-y';
}

/** One item after the other, by a swipe. */
export function Pager<Item>({
  items,
  keyOf,
  renderItem,
  pageWidth,
  startIndex = 0,
  place,
  position,
  onFront,
  style,
  ref,
}: PagerProps<Item>) {
  const carousel = useRef<CarouselRef>(null);
  const own = useSharedValue(startIndex);
  const followed = position ?? own;

  useImperativeHandle(ref, () => ({
    scrollTo: (index) => carousel.current?.scrollTo({ index, animated: true }),
  }));
  useAnimatedReaction(
    () => Math.round(followed.value),
    (front, before) => {
      if (onFront && before !== null && front !== before) scheduleOnRN(onFront, front);
    },
    [onFront],
  );

  return (
    <Carousel
      ref={carousel}
      data={items as Item[]}
      keyExtractor={keyOf}
      renderItem={({ item, index, relativeProgress }) => renderItem(item, index, relativeProgress)}
      itemSize={pageWidth}
      defaultIndex={startIndex}
      loop={false}
      scrollEnabled={items.length > 1}
      animation={rest}
      progress={followed}
      onConfigurePanGesture={leaveScrollingAlone}
      style={style}
      {...(place && { itemAnimation: place })}
    />
  );
}
