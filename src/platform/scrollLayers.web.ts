import type { ViewStyle } from 'react-native';

import type { ScrollLayers } from './scrollLayers.types';

const stickAt = (top: number) => ({ position: 'sticky', top }) as unknown as ViewStyle;

/** A browser scrolls ahead of the code, and layers that it moved would tremble: it holds them itself. */
export const scrollLayers: ScrollLayers = {
  fixed: () => stickAt(0),
  sticky: (_, __, top) => stickAt(top),
  clip: { overflow: 'clip', minHeight: '100%' } as unknown as ViewStyle,
};
