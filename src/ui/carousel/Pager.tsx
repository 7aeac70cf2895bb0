import {
  useCallback,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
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

import { useOutOfReach } from '@/platform/keyboardAccess';
import { isFocusByKey } from '@/platform/keyControls';
import { useTrackpadSwipe } from '@/platform/useTrackpadSwipe';

export type PagerHandle = { scrollTo: (index: number) => void };

export type PagerProps<Item> = {
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  /** `progress` is 0 for the item in front, 1 for the next one and -1 for the previous one. */
  renderItem: (item: Item, index: number, progress: SharedValue<number>) => ReactElement;
  /** Distance in points that a finger moves from one item to the next. */
  pageWidth: number;
  startIndex?: number;
  /** Ignores swipes. */
  isLocked?: boolean;
  /** Style of an item by its progress, to stack items. Without it they are placed side by side. */
  place?: (progress: number) => ViewStyle;
  /** Receives the current position in pages, with fractions during a swipe. */
  position?: SharedValue<number>;
  /** Called whenever another item comes to the front, also during a swipe. */
  onFront?: (index: number) => void;
  /** Called with the final item after the swipe animation. */
  onSettle?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PagerHandle>;
};

/** Fraction of a page that a swipe must cover to change the item. */
const SWIPE_THRESHOLD = 0.3;
const spring = { damping: 24, stiffness: 190, mass: 0.8 };

/** Slows the movement down beyond the first and last item. */
function resist(position: number, last: number) {
  'worklet';
  const inside = Math.min(Math.max(position, 0), last);
  return inside + (position - inside) * 0.3;
}

type Settle = (index: number, speed: number) => void;

/** Moves by at most one item per swipe. */
function useSwipe(position: SharedValue<number>, pageWidth: number, last: number, settle: Settle) {
  const from = useSharedValue(0);
  return useMemo(
    () =>
      Gesture.Pan()
        .enabled(last > 0)
        // Leave vertical movement to the scroll view around the pager.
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
          const startIndex = Math.round(from.value);
          const distance = position.value - startIndex + speed * 0.2;
          const next =
            Math.abs(distance) > SWIPE_THRESHOLD ? startIndex + Math.sign(distance) : startIndex;
          settle(Math.min(Math.max(next, 0), last), speed);
        }),
    [from, last, pageWidth, position, settle],
  );
}

/** The index of the item in front. If the list changes, the same item stays in front. */
function useFront(keys: readonly string[], position: SharedValue<number>, startIndex: number) {
  const [known, setKnown] = useState({ keys, front: startIndex });
  const list = keys.join();
  const hasChanged = list !== known.keys.join();
  const moved = hasChanged ? keys.indexOf(known.keys[known.front] ?? '') : known.front;
  // The item in front may be gone, and it may have been the last one.
  const front = moved < 0 ? Math.max(Math.min(known.front, keys.length - 1), 0) : moved;
  if (hasChanged) setKnown({ keys, front });

  const bringToFront = useEffectEvent(() => {
    position.value = front;
  });
  useLayoutEffect(() => bringToFront(), [list]);
  return [front, (next: number) => setKnown({ keys, front: next })] as const;
}

/** Shows one item at a time. The user swipes to the next. */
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
  const ownPosition = useSharedValue(startIndex);
  const position = followed ?? ownPosition;
  const [front, setFront] = useFront(items.map(keyOf), position, startIndex);
  const area = useRef<View>(null);

  const bringToFront = (index: number) => {
    setFront(index);
    onFront?.(index);
  };
  // The animation may still call an older function after the list has changed.
  const latest = useRef({ onSettle, bringToFront });
  useLayoutEffect(() => {
    latest.current = { onSettle, bringToFront };
  });
  const reportFront = useCallback((index: number) => latest.current.bringToFront(index), []);
  const settle = useMemo((): Settle => {
    const report = (index: number) => latest.current.onSettle?.(index);
    return (index, speed) => {
      'worklet';
      position.value = withSpring(index, { ...spring, velocity: speed }, (finished) => {
        if (finished) scheduleOnRN(report, index);
      });
    };
  }, [position]);
  const scrollTo = (index: number) => settle(index, 0);
  useImperativeHandle(ref, () => ({ scrollTo }));
  const last = items.length - 1;
  useTrackpadSwipe(area, (step) => {
    if (!isLocked) scrollTo(Math.min(Math.max(front + step, 0), last));
  });
  useAnimatedReaction(
    () => Math.min(Math.max(Math.round(position.value), 0), last),
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(reportFront, now);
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
                // In a stack all items are visible. Focusing one by keyboard selects it.
                isOffscreen={!place && index !== front}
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
  isOffscreen: boolean;
  onFocus: (event: FocusEvent) => void;
  children: (progress: SharedValue<number>) => ReactNode;
};

function Page({ index, position, pageWidth, place, isOffscreen, onFocus, children }: PageProps) {
  const progress = useDerivedValue(() => index - position.value);
  const moved = useAnimatedStyle(() =>
    place ? place(progress.value) : { transform: [{ translateX: progress.value * pageWidth }] },
  );
  const view = useRef<View>(null);
  const outOfReach = useOutOfReach(view, isOffscreen);
  return (
    <Animated.View
      ref={view}
      {...outOfReach}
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
