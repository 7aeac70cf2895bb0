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
  /** All items are equally wide, with whatever gap belongs to each. */
  itemWidth: number;
  height: number;
  keyOf: (item: Item, index: number) => string;
  /** `isCopy`: the same item is nearer, so keyboards and screen readers pass over this one. */
  renderItem: (item: Item, index: number, isCopy: boolean) => ReactElement;
  /** From `useFrontItem`, for a screen that shows or uses the item in front. */
  front?: FrontItem<Item>;
  /** After the last item. */
  end?: ReactElement;
  /** Before the first item and after the last; what lies there is seen in passing. */
  sideSpace?: number;
  /** After the last item comes the first again, in a row of more than two. */
  loops?: boolean;
};

/** A row that goes round repeats itself this often, which is more than anyone swipes. */
const ROUNDS = 100;

/**
 * A row that is swiped sideways and comes to rest at an item. It draws only what is near, so a row
 * of hundreds costs no more than a short one.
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
  const own = useFrontItem(items, keyOf);
  const { index: frontIndex, bringToFront } = front ?? own;
  const count = items.length;
  const rounds = loops && count > 2 ? ROUNDS : 1;
  const [shownRound, setRound] = useState(ROUNDS / 2);
  const round = rounds > 1 ? shownRound : 0;
  /** Among all items of all rounds. */
  const place = round * count + frontIndex;
  const restsAt = useRestingPlace(row, itemWidth, place, rounds * count - 1);
  useMouseDrag(row);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = restsAt.follow(nativeEvent);
    if (next === undefined || next === place) return;
    setRound(Math.floor(next / count));
    bringToFront(next % count);
  };

  const inView = Math.ceil(DISPLAY_WIDTH / itemWidth);
  const first = Math.max(place - inView, 0);
  const last = Math.min(place + 3 * inView, rounds * count);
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
      onScroll={onScroll}
      style={[styles.row, { height: height + 2 * SHADE }, restingAfter(sideSpace)]}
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
 * Keeps the row where its front item is: at the start, and when items come or go. A phone starts
 * there by itself. A browser has to be sent, and cannot go while the row is hidden, so what it
 * reports before it has arrived is no swipe of the visitor.
 */
function useRestingPlace(
  row: RefObject<ScrollView | null>,
  itemWidth: number,
  place: number,
  lastPlace: number,
) {
  const [start] = useState({ x: place * itemWidth, y: 0 });
  const scrolledTo = useRef(0);
  const hasArrived = useRef(place === 0);
  const send = () => {
    if (!hasArrived.current) row.current?.scrollTo({ x: place * itemWidth, animated: false });
  };
  useLayoutEffect(() => {
    if (scrolledTo.current === place) return;
    hasArrived.current = false;
    send();
  });
  /** The place to which the visitor has swiped; undefined while the row is on its way to its own. */
  const follow = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    // A row may bounce at its ends, or show what comes after its items.
    const next = Math.max(0, Math.min(Math.round(contentOffset.x / itemWidth), lastPlace));
    const lastX = contentSize.width - layoutMeasurement.width;
    const isAtEnd = contentSize.width > place * itemWidth && contentOffset.x >= lastX - 1;
    if (next === place || isAtEnd) hasArrived.current = true;
    if (!hasArrived.current) {
      send();
      return undefined;
    }
    scrolledTo.current = next;
    return next;
  };
  return { start, send, follow };
}

/** The room above and below for what shadows the items throw. */
const SHADE = 12;

// A phone counts intervals; a browser is told where a row may rest, in words that phones pass over.
const restingAfter = (scrollPaddingLeft: number) =>
  ({ scrollSnapType: 'x mandatory', scrollPaddingLeft }) as ViewStyle;
const restingPlace = { scrollSnapAlign: 'start' } as ViewStyle;

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginVertical: -SHADE },
  content: { paddingVertical: SHADE },
  item: { position: 'absolute' },
});
