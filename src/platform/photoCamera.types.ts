import type { ComponentType, Ref } from 'react';

export type PhotoCameraHandle = {
  /** Returns the URL of an upright JPEG picture, or undefined if there is none. */
  takePhoto: () => Promise<string | undefined>;
};

/** Shows the picture of the front camera. */
export type PhotoCamera = ComponentType<{ ref?: Ref<PhotoCameraHandle> }>;
