import type { ViewStyle } from 'react-native';
import { interpolate } from 'react-native-reanimated';

/**
 * Style of an item in a stack by its progress. Waiting items are rotated a little behind the front
 * one. A swiped item moves out to the left and then below all others.
 */
export function stackPlace(
  progress: number,
  count: number,
  itemWidth: number,
  /** From the left edge to the item in front. */
  left: number,
): ViewStyle {
  'worklet';
  if (count === 1) return { transform: [{ translateX: left }], opacity: 1, zIndex: 10 };
  const hasManyItems = count > 3;
  const turn = interpolate(progress, [-1, 0, 1], [0, 0, -5], 'extend');
  const lean = interpolate(progress, [-1, 0, 3], [hasManyItems ? -15 : -10, 0, 0], 'clamp');
  const shift = interpolate(
    progress,
    [-1, -0.8, -0.3, 0, 3],
    [0, -(itemWidth + 10), -80, 0, 0],
    'clamp',
  );
  const scale = interpolate(progress, [-1, 0, 1], [hasManyItems ? 0.8 : 0.9, 1, 1], 'clamp');
  return {
    // Browsers and phones ignore a fraction.
    zIndex: Math.round(interpolate(progress, [-1, -0.78, 0, 1], [-100, 20, 20, 10], 'extend')),
    opacity: hasManyItems
      ? interpolate(progress, [-1, -0.9, -0.7, 0, 1, 2, 3], [0, 0.8, 1, 1, 1, 1, 0], 'clamp')
      : interpolate(progress, [-1, -0.9, -0.7, 0, 1, 1.1, 2], [0, 0.8, 1, 1, 1, 0, 0], 'clamp'),
    transform: [
      { translateX: left },
      { rotate: `${turn}deg` },
      { rotate: `${lean}deg` },
      { translateX: shift },
      { scale },
    ],
  };
}
