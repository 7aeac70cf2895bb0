import type { ComponentType } from 'react';

export type CodeType = 'qr' | 'code-128';

/** Shows the picture of the back camera and reads codes. */
export type CodeCamera = ComponentType<{
  codeTypes: readonly CodeType[];
  /** Called with all codes in view. An unreadable code is an empty text. */
  onCodes: (codes: string[]) => void;
  /** Called when there is no camera or it does not start. */
  onMissing: () => void;
}>;

export type CameraState = 'ready' | 'notAllowed' | 'missing';

/** Whether the camera can be opened now. Does not ask for permission. */
export type GetCameraState = () => Promise<CameraState>;
