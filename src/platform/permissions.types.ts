/** The reason for the question. Android shows it before its own question. */
export type Rationale = { title: string; message: string; buttonPositive: string };

/** Each function asks if necessary and returns whether the permission is given. */
export type Permissions = {
  camera: (rationale: Rationale) => Promise<boolean>;
  /** To save pictures and videos in the phone's photo library. */
  savePictures: (rationale: Rationale) => Promise<boolean>;
};
