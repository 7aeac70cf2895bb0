/** Why the app asks, shown before the phone's own question where that has no words of ours. */
export type Rationale = { title: string; message: string; buttonPositive: string };

/** Each asks when it has to, and answers whether the app may. */
export type Permissions = {
  camera: (rationale: Rationale) => Promise<boolean>;
  /** To put pictures and films into the phone's photo library. */
  savePictures: (rationale: Rationale) => Promise<boolean>;
};
