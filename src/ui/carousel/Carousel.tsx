import { useLayoutEffect, useRef, useState, type ReactElement, type RefObject } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native';

import { useMouseDrag } from '@/platform/useMouseDrag';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { useFrontItem, type FrontItem } from './useFrontItem';

type CarouselProps<Item> = {
  items: readonly Item[];
  /** The width of each item, including its gap. All items are equally wide. */
  itemWidth: number;
  height: number;
  keyOf: (item: Item, index: number) => string;
  /**
   * `isCopy`: the same item is also shown nearer to the front, so keyboards and screen readers skip
   * this one.
   */
  renderItem: (item: Item, index: number, isCopy: boolean) => ReactElement;
  /** From `useFrontItem`, for a screen that shows or uses the item in front. */
  front?: FrontItem<Item>;
  /** Shown after the last item. */
  end?: ReactElement;
  /** Space before the first item and after the last. Neighbouring items show through it. */
  sideSpace?: number;
  /** Starts again with the first item after the last. Needs more than two items. */
  loops?: boolean;
};

/** A looping row repeats its items this many times, which is more than anyone swipes. */
const ROUNDS = 100;

/**
 * A row that is swiped sideways and stops at an item. It draws only the items near the visible
 * part, so a row of hundreds is as fast as a short one.
 */
export function Carousel<Item>({
  items,
  itemWidth,
  height,
  keyOf,
  renderItem,
  front,
  end,
  sideSpace = 0,
  loops = false,
}: CarouselProps<Item>) {
  const row = useRef<ScrollView>(null);
  const ownFront = useFrontItem(items, keyOf);
  const { index: frontIndex, bringToFront } = front ?? ownFront;
  const count = items.length;
  const rounds = loops && count > 2 ? ROUNDS : 1;
  const [shownRound, setRound] = useState(ROUNDS / 2);
  const round = rounds > 1 ? shownRound : 0;
  /** The position among the items of all rounds. */
  const position = round * count + frontIndex;
  const restsAt = useRestingPlace(row, itemWidth, position, rounds * count - 1);
  useMouseDrag(row);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = restsAt.follow(nativeEvent);
    if (next === undefined || next === position) return;
    setRound(Math.floor(next / count));
    bringToFront(next % count);
  };

  const inView = Math.ceil(DISPLAY_WIDTH / itemWidth);
  const first = Math.max(position - inView, 0);
  const last = Math.min(position + 3 * inView, rounds * count);
  const near = Array.from({ length: Math.max(last - first, 0) }, (_, offset) => first + offset);
  return (
    <ScrollView
      ref={row}
      horizontal
      contentOffset={restsAt.start}
      onLayout={restsAt.send}
      snapToInterval={itemWidth}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScrollBeginDrag={restsAt.begin}
      onScroll={onScroll}
      style={[styles.row, { height: height + 2 * SHADOW_SPACE }, restingAfter(sideSpace)]}
      contentContainerStyle={[styles.content, { paddingHorizontal: sideSpace }]}
    >
      <View style={{ width: rounds * count * itemWidth, height }}>
        {near.map((at) => {
          const index = at % count;
          const item = items[index] as Item;
          const itsRound = Math.floor(at / count);
          return (
            <View
              key={`${itsRound} ${keyOf(item, index)}`}
              style={[
                styles.item,
                restingPlace,
                { left: at * itemWidth, width: itemWidth, height },
              ]}
            >
              {renderItem(item, index, itsRound !== round)}
            </View>
          );
        })}
      </View>
      {end}
    </ScrollView>
  );
}

/**
 * Keeps the front item in place at the start and when items are added or removed. A phone starts at
 * the right position by itself. A browser has to be scrolled there, which fails while the row is
 * hidden, so scroll events before that are not swipes of the visitor.
 */
function useRestingPlace(
  row: RefObject<ScrollView | null>,
  itemWidth: number,
  position: number,
  lastPlace: number,
) {
  const [start] = useState({ x: position * itemWidth, y: 0 });
  const scrolledTo = useRef(0);
  const hasArrived = useRef(position === 0);
  const send = () => {
    if (!hasArrived.current) row.current?.scrollTo({ x: position * itemWidth, animated: false });
  };
  useLayoutEffect(() => {
    if (scrolledTo.current === position) return;
    hasArrived.current = false;
    send();
  });
  /**
   * The position that the visitor swiped to; undefined while the row scrolls to its start position.
   */
  const follow = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    // A row may bounce at its ends, or show what comes after its items.
    const next = Math.max(0, Math.min(Math.round(contentOffset.x / itemWidth), lastPlace));
    const lastX = contentSize.width - layoutMeasurement.width;
    const isAtEnd = contentSize.width > position * itemWidth && contentOffset.x >= lastX - 1;
    if (next === position || isAtEnd) hasArrived.current = true;
    if (!hasArrived.current) {
      send();
      return undefined;
    }
    scrolledTo.current = next;
    return next;
  };
  // On a phone the first scroll event may already be at the next item.
  const begin = () => void (hasArrived.current = true);
  return { start, send, begin, follow };
}

/** Space above and below for the shadows of the items. */
const SHADOW_SPACE = 12;

// Phones take an interval to stop at; browsers take CSS scroll snapping, which phones ignore.
const restingAfter = (scrollPaddingLeft: number) =>
  ({ scrollSnapType: 'x mandatory', scrollPaddingLeft }) as ViewStyle;
const restingPlace = { scrollSnapAlign: 'start' } as ViewStyle;

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginVertical: -SHADOW_SPACE },
  content: { paddingVertical: SHADOW_SPACE },
  item: { position: 'absolute' },
});
