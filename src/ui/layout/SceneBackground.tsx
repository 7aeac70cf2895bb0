import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH, SCREEN_HEIGHT } from '@/ui/theme/metrics';

type SceneTheme = 'light' | 'dark';

export type SceneBackgroundProps = {
  theme?: SceneTheme;
  /** Moves the picture up by 33 points. */
  moveUp?: boolean;
  /** Uses the shop's picture. */
  shop?: boolean;
};

/** The background of nearly all screens. */
export const SceneBackground = memo(function SceneBackground({
  theme = 'light',
  moveUp,
  shop,
}: SceneBackgroundProps) {
  return (
    <View aria-hidden style={[styles.layer, !shop && styles[theme]]}>
      {theme === 'light' && shop && (
        <Img imageConfig={images.shopBackground} width={DISPLAY_WIDTH} />
      )}
      {theme === 'light' && !shop && (
        <View style={moveUp && styles.raised}>
          <Img imageConfig={images.newBgTileLight} style={styles.picture} resizeMode="cover" />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  light: { backgroundColor: colors.identity.white },
  dark: { backgroundColor: colors.identity.grey },
  raised: { position: 'absolute', top: -33 },
  // The colour of the picture, until it is loaded.
  picture: {
    width: DISPLAY_WIDTH,
    height: SCREEN_HEIGHT,
    backgroundColor: colors.identity.ivoryLight,
  },
});
