import type { ComponentType } from 'react';
import type { ImageRequireSource } from 'react-native';

/** A picture that is cut out along a path. Its box is clear outside the path. */
export type ClippedPictureType = ComponentType<{
  /** An address, or a packaged picture. */
  source: string | ImageRequireSource;
  /** In points, as the attribute "d" of SVG has it. */
  path: string;
  width: number;
  height: number;
  /** The picture fills the width up to this height, whatever the box shows of it. */
  pictureHeight: number;
  /** Until the picture is there. */
  color: string;
}>;
