import type { ComponentType, Ref } from 'react';

export type PhotoCameraHandle = {
  /** Returns the URL of an upright JPEG picture, or undefined if there is none. */
  takePhoto: () => Promise<string | undefined>;
};

type Props = {
  ref?: Ref<PhotoCameraHandle>;
  /** Called as soon as `takePhoto` works. Never called without a front camera. */
  onReady: () => void;
};

/** Shows the picture of the front camera. */
export type PhotoCamera = ComponentType<Props>;
