import type { ComponentType } from 'react';
import type { ImageRequireSource } from 'react-native';

/** A picture that is clipped to a path. */
export type ClippedPictureType = ComponentType<{
  /** A URL or a bundled picture. */
  source: string | ImageRequireSource;
  /** The value of the SVG attribute "d", in points. */
  path: string;
  width: number;
  height: number;
  /** The height of the picture, which may be larger than the visible height. */
  pictureHeight: number;
  /** Shown until the picture has loaded. */
  color: string;
}>;
