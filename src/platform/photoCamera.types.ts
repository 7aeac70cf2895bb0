import type { ComponentType, Ref } from 'react';

export type PhotoCameraHandle = {
  /** The address of an upright picture in the JPEG format; nothing when no picture came about. */
  takePhoto: () => Promise<string | undefined>;
};

/** The picture of the front camera, for as long as it is drawn. */
export type PhotoCamera = ComponentType<{ ref?: Ref<PhotoCameraHandle> }>;
