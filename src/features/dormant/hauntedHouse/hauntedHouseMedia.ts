/** A video from the haunted house, with a picture if the camera took one. */
export type HauntedHouseMedia = {
  /** The code that the guest scanned. */
  id: string;
  videoUrl: string;
  localPath: string;
  /** Empty if there is no picture. */
  thumbLocalPath: string;
  /** Epoch milliseconds. */
  time: number;
  /** The copy in the phone's photo library. */
  externalPath?: string;
};

export type HauntedHouseMedias = Partial<Record<string, HauntedHouseMedia>>;

export const setHauntedHouseMedias = (obj: HauntedHouseMedias) => ({
  type: 'SET_HAUNTED_HOUSE_MEDIAS' as const,
  obj,
});

const codeRequest =
  <Type extends string>(type: Type) =>
  (code: string) => ({ type, code });

export const handleHauntedHouseQrRequest = codeRequest('HANDLE_HAUNTED_HOUSE_QR_REQUEST');
export const saveHauntedHouseMediaToCameraRollRequest = codeRequest(
  'SAVE_HAUNTED_HOUSE_MEDIA_TO_CAMERA_ROLL_REQUEST',
);
export const shareHauntedHouseMediaRequest = codeRequest('SHARE_HAUNTED_HOUSE_MEDIA_REQUEST');
export const deleteHauntedHouseMediaRequest = codeRequest('DELETE_HAUNTED_HOUSE_MEDIA_REQUEST');
