import { type ImageResizeMode, StyleSheet, View } from 'react-native';

import type { BundledPictureType } from './BundledPicture.types';
import { ImgElement } from './ImgElement.web';

const fits: Partial<Record<ImageResizeMode, 'contain' | 'fill'>> = {
  contain: 'contain',
  stretch: 'fill',
};

/** React Native's own component for browsers renders each picture three times. */
export const BundledPicture: BundledPictureType = ({
  source,
  resizeMode = 'cover',
  alt,
  style,
  onLoad,
  onError,
  ...others
}) => {
  const { tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <View {...others} style={[styles.frame, box]}>
      <ImgElement
        src={(source as { uri?: string }).uri}
        // Otherwise the browser draws the page first, and its pictures a moment later.
        decoding="sync"
        alt={alt}
        tintColor={tintColor as string}
        style={{ objectFit: fits[resizeMode] ?? 'cover' }}
        onLoad={onLoad}
        onError={onError}
      />
    </View>
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
