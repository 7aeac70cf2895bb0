import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';

type TiledBackgroundProps = Omit<ComponentProps<typeof Img>, 'imageConfig' | 'children'>;

/** A view with the light tiled picture as its background. */
export const TiledBackground = ({ style, ...others }: TiledBackgroundProps) => (
  <View aria-hidden style={styles.layer}>
    <Img
      resizeMode="cover"
      {...others}
      imageConfig={images.bgTileLight}
      style={[styles.picture, style]}
    />
  </View>
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  picture: covering,
});
