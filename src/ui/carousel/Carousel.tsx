import { useRef, type ReactElement } from 'react';
import {
  FlatList,
  StyleSheet,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native';

import { useMouseDrag } from '../../platform/useMouseDrag';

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
};

/** A row that is swiped sideways and comes to rest at an item. It draws only what is near. */
export function Carousel<Item>({
  items,
  itemWidth,
  height,
  keyOf,
  renderItem,
  end,
  onIndexChange,
  sideSpace = 0,
}: CarouselProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const index = useRef(0);
  useMouseDrag(list);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = Math.round(nativeEvent.contentOffset.x / itemWidth);
    if (next === index.current) return;
    index.current = next;
    onIndexChange?.(next);
  };

  return (
    <FlatList
      ref={list}
      horizontal
      // A phone follows the interval, a browser the pages.
      pagingEnabled
      snapToInterval={itemWidth}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onScroll={onScroll}
      style={[styles.list, { height: height + 2 * SHADE }, restAt(sideSpace)]}
      contentContainerStyle={[styles.content, { paddingHorizontal: sideSpace }]}
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item, index: at }) => renderItem(item, at)}
      getItemLayout={(_, at) => ({ length: itemWidth, offset: itemWidth * at, index: at })}
      initialNumToRender={4}
      windowSize={5}
      ListFooterComponent={end}
    />
  );
}

/** The room above and below for what shadows the items throw. */
const SHADE = 12;

/** Where a browser lets an item rest; a phone counts from the first one by itself. */
const restAt = (left: number) => ({ scrollPaddingLeft: left }) as ViewStyle;

const styles = StyleSheet.create({
  list: { flexGrow: 0, marginVertical: -SHADE },
  content: { paddingVertical: SHADE },
});
