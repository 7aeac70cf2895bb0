import type { ComponentType } from 'react';

export type CodeType = 'qr' | 'code-128';

/** The picture of the back camera, for as long as it is drawn. */
export type CodeCamera = ComponentType<{
  codeTypes: readonly CodeType[];
  /** All codes in view at one moment; an unreadable one is empty. */
  onCodes: (codes: string[]) => void;
  /** There is no camera, or it does not start. */
  onMissing: () => void;
}>;

export type CameraState = 'ready' | 'notAllowed' | 'missing';

/** Whether the camera can be opened just now; asks the visitor nothing. */
export type GetCameraState = () => Promise<CameraState>;
