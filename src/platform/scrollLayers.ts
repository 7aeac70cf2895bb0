import type { ScrollLayers } from './scrollLayers.types';

export const scrollLayers: ScrollLayers = {
  fixed: (y) => ({ transform: [{ translateY: y }] }),
  sticky: (y, line) => {
    const translateY = y.interpolate({
      inputRange: [line, line + 1],
      outputRange: [0, 1],
      extrapolateLeft: 'clamp',
    });
    return { transform: [{ translateY }] };
  },
  clip: {},
};
