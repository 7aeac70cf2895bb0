import { View, type ViewStyle } from 'react-native';

import type { TurningType } from './Turning.types';

/**
 * The browser turns it. Drawn by the app, every step would interrupt React at whatever it is about
 * to show, and on a slow phone the screen that a spinner stands for would never come.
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
