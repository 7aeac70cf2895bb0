import {
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, View, type FocusEvent, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { isFocusByKey } from '@/platform/keyboardAccess';
import { useOutOfReach } from '@/platform/keyboardAccess';
import { useDragArea } from '@/platform/useDragArea';

export type PagerHandle = { scrollTo: (index: number) => void };

export type PagerProps<Item> = {
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  /** `progress` is 0 in front, 1 for the next item, -1 for the one before. */
  renderItem: (item: Item, index: number, progress: SharedValue<number>) => ReactElement;
  /** So far a finger goes from one item to the next. */
  pageWidth: number;
  startIndex?: number;
  /** Stays where it is, whatever a finger does. */
  isLocked?: boolean;
  /** Lays the items on one another, by their progress; without it they lie side by side. */
  place?: (progress: number) => ViewStyle;
  /** Follows the pager in pages, with all between two of them. */
  position?: SharedValue<number>;
  /** Told whenever another item comes to the front, also in passing. */
  onFront?: (index: number) => void;
  /** Told where the pager has come to rest. */
  onSettle?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PagerHandle>;
};

/** The part of a page after which a swipe counts: a wet finger slips. */
const ENOUGH = 0.3;
const spring = { damping: 24, stiffness: 190, mass: 0.8 };

/** Beyond both ends the items follow a finger reluctantly. */
function resist(position: number, last: number) {
  'worklet';
  const inside = Math.min(Math.max(position, 0), last);
  return inside + (position - inside) * 0.3;
}

type Settle = (index: number, speed: number) => void;

/** A swipe goes one item on at most, and comes to rest at the nearest. */
function useSwipe(position: SharedValue<number>, pageWidth: number, last: number, settle: Settle) {
  const from = useSharedValue(0);
  return useMemo(
    () =>
      Gesture.Pan()
        .enabled(last > 0)
        // Up and down belongs to whatever scrolls around the pager.
        .activeOffsetX([-10, 10])
        .failOffsetY([-14, 14])
        .onStart(() => {
          cancelAnimation(position);
          from.value = position.value;
        })
        .onUpdate(({ translationX }) => {
          position.value = resist(from.value - translationX / pageWidth, last);
        })
        .onEnd(({ velocityX }) => {
          const speed = -velocityX / pageWidth;
          const began = Math.round(from.value);
          const way = position.value - began + speed * 0.2;
          const next = Math.abs(way) > ENOUGH ? began + Math.sign(way) : began;
          settle(Math.min(Math.max(next, 0), last), speed);
        }),
    [from, last, pageWidth, position, settle],
  );
}

/** One item after the other, by a swipe. */
export function Pager<Item>({
  items,
  keyOf,
  renderItem,
  pageWidth,
  startIndex = 0,
  isLocked = false,
  place,
  position: followed,
  onFront,
  onSettle,
  style,
  ref,
}: PagerProps<Item>) {
  const own = useSharedValue(startIndex);
  const position = followed ?? own;
  const [front, setFront] = useState(startIndex);
  const area = useRef<View>(null);
  useDragArea(area);

  const tell = useRef(onSettle);
  useEffect(() => {
    tell.current = onSettle;
  });
  const settle = useMemo((): Settle => {
    const report = (index: number) => tell.current?.(index);
    return (index, speed) => {
      'worklet';
      position.value = withSpring(index, { ...spring, velocity: speed }, (finished) => {
        if (finished) scheduleOnRN(report, index);
      });
    };
  }, [position]);
  const scrollTo = (index: number) => settle(index, 0);
  useImperativeHandle(ref, () => ({ scrollTo }));
  const bringToFront = (index: number) => {
    setFront(index);
    onFront?.(index);
  };
  const last = items.length - 1;
  // The last item may go while it is in front.
  useEffect(() => {
    if (position.value > last) position.value = Math.max(last, 0);
  }, [last, position]);
  useAnimatedReaction(
    () => Math.min(Math.max(Math.round(position.value), 0), last),
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(bringToFront, now);
    },
  );

  const shown = place ? [front - 1, front + 3] : [front - 1, front + 1];
  return (
    <GestureDetector
      gesture={useSwipe(position, pageWidth, isLocked ? 0 : last, settle)}
      touchAction="pan-y"
    >
      <View ref={area} collapsable={false} style={[styles.area, style]}>
        {items.map(
          (item, index) =>
            index >= shown[0]! &&
            index <= shown[1]! && (
              <Page
                key={keyOf(item, index)}
                index={index}
                position={position}
                pageWidth={pageWidth}
                place={place}
                // In a stack all are in sight, and one that is reached by keyboard comes up.
                isAway={!place && index !== front}
                onFocus={(event) => {
                  if (index !== front && isFocusByKey(event)) scrollTo(index);
                }}
              >
                {(progress) => renderItem(item, index, progress)}
              </Page>
            ),
        )}
      </View>
    </GestureDetector>
  );
}

type PageProps = Pick<PagerProps<never>, 'pageWidth' | 'place'> & {
  index: number;
  position: SharedValue<number>;
  isAway: boolean;
  onFocus: (event: FocusEvent) => void;
  children: (progress: SharedValue<number>) => ReactNode;
};

function Page({ index, position, pageWidth, place, isAway, onFocus, children }: PageProps) {
  const progress = useDerivedValue(() => index - position.value);
  const moved = useAnimatedStyle(() =>
    place ? place(progress.value) : { transform: [{ translateX: progress.value * pageWidth }] },
  );
  const view = useRef<View>(null);
  useOutOfReach(view, isAway);
  return (
    <Animated.View
      ref={view}
      aria-hidden={isAway}
      onFocus={onFocus}
      style={[styles.page, { width: pageWidth }, moved]}
    >
      {children(progress)}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  area: { overflow: 'hidden', userSelect: 'none' },
  page: { position: 'absolute', top: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
});
