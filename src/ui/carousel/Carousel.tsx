import { useLayoutEffect, useRef, useState, type ReactElement } from 'react';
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

export type CarouselProps<Item> = {
  items: readonly Item[];
  /** All items are equally wide, with whatever gap belongs to each. */
  itemWidth: number;
  height: number;
  keyOf: (item: Item, index: number) => string;
  renderItem: (item: Item, index: number) => ReactElement;
  /** After the last item. */
  end?: ReactElement;
  /** Told whenever another item comes to the front. */
  onIndexChange?: (index: number) => void;
  /** Before the first item and after the last; what lies there is seen in passing. */
  sideSpace?: number;
  /** The item that is in front at first. */
  startIndex?: number;
};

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
  end,
  onIndexChange,
  sideSpace = 0,
  startIndex = 0,
}: CarouselProps<Item>) {
  const row = useRef<ScrollView>(null);
  const [front, setFront] = useState(startIndex);
  const [start] = useState({ x: startIndex * itemWidth, y: 0 });
  useMouseDrag(row);
  const hasMoved = useRef(start.x === 0);
  // A phone starts there by itself; a browser has to be sent, and cannot go while the row is hidden.
  const goToStart = () => {
    if (!hasMoved.current) row.current?.scrollTo({ ...start, animated: false });
  };
  useLayoutEffect(goToStart);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    hasMoved.current = true;
    const next = Math.round(nativeEvent.contentOffset.x / itemWidth);
    if (next === front) return;
    setFront(next);
    onIndexChange?.(next);
  };

  const inView = Math.ceil(DISPLAY_WIDTH / itemWidth);
  const first = Math.max(front - inView, 0);
  const near = items.slice(first, front + 3 * inView);
  return (
    <ScrollView
      ref={row}
      horizontal
      contentOffset={start}
      onLayout={goToStart}
      snapToInterval={itemWidth}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      style={[styles.row, { height: height + 2 * SHADE }, restingAfter(sideSpace)]}
      contentContainerStyle={[styles.content, { paddingHorizontal: sideSpace }]}
    >
      <View style={{ width: items.length * itemWidth, height }}>
        {near.map((item, index) => {
          const at = first + index;
          const place = { left: at * itemWidth, width: itemWidth, height };
          return (
            <View key={keyOf(item, at)} style={[styles.item, restingPlace, place]}>
              {renderItem(item, at)}
            </View>
          );
        })}
      </View>
      {end}
    </ScrollView>
  );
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
