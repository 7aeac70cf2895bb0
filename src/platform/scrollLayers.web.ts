import type { ViewStyle } from 'react-native';

import type { ScrollLayers } from './scrollLayers.types';

const stickAt = (top: number) => ({ position: 'sticky', top }) as unknown as ViewStyle;

/** Uses `position: sticky`, because layers that JavaScript moves would shake while scrolling. */
export const scrollLayers: ScrollLayers = {
  fixed: () => stickAt(0),
  sticky: (_, __, top) => stickAt(top),
  clip: { overflow: 'clip', minHeight: '100%' } as unknown as ViewStyle,
};
