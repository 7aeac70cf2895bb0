import { View, type ViewStyle } from 'react-native';

import type { TurningType } from './Turning.types';

/**
 * A CSS animation. If React drew each step, it would interrupt the rendering of the next screen, and
 * on a slow phone that screen would never appear.
 */
const turning = {
  animationKeyframes: {
    '0%': { transform: 'rotate(360deg)' },
    '100%': { transform: 'rotate(0deg)' },
  },
  animationTimingFunction: 'cubic-bezier(0.23, 0.91, 0.77, 0.08)',
  animationIterationCount: 'infinite',
} as ViewStyle;

export const Turning: TurningType = ({ duration, style, ...others }) => (
  <View {...others} style={[style, turning, { animationDuration: `${duration}ms` } as ViewStyle]} />
);
