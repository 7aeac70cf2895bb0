import type { CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';

import { ImgElement } from './ImgElement.web';
import type { NetworkPictureType } from './NetworkPicture.types';
import { perRun } from './perRun';

/** The addresses of pictures that the browser has in its memory. They need not fade in again. */
const loaded = perRun(() => new Set<string>());

/**
 * A picture that fades in without React: while a list scrolls, each rendering costs frames on a slow
 * phone.
 */
export const NetworkPicture: NetworkPictureType = ({
  address,
  contentFit,
  transition = 0,
  tintColor,
  blurRadius,
  accessibilityLabel,
  alt = accessibilityLabel,
  style,
  onLoad,
  onError,
  children,
  ...others
}) => (
  <View {...others} style={[styles.frame, style]}>
    <ImgElement
      loading="lazy"
      src={address}
      alt={alt}
      tintColor={tintColor}
      style={{
        objectFit: contentFit,
        ...(blurRadius && { filter: `blur(${blurRadius}px)` }),
        ...(transition > 0 && !loaded().has(address) && hidden),
      }}
      onLoad={({ currentTarget: picture }) => {
        loaded().add(address);
        if (picture.style.opacity === '0') {
          picture.style.transition = `opacity ${transition}ms`;
          picture.style.opacity = '1';
        }
        onLoad?.({ source: { width: picture.naturalWidth, height: picture.naturalHeight } });
      }}
      onError={onError}
    />
    {children}
  </View>
);

const hidden: CSSProperties = { opacity: 0 };

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
