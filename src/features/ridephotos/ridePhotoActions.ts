type Settle = () => void;

/**
 * Refreshes the ride photos when the app returns to the foreground, or when the member opens them
 * (`isAwaited`).
 */
export const onForegroundUpdateRidePhotosRequest = (isAwaited = false) => ({
  type: 'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST' as const,
  isAwaited,
});

/** Opens the login, the photos or the scanner, depending on login, camera and earlier visits. */
export const handleRidePhotosLinkRequest = () => ({
  type: 'HANDLE_RIDE_PHOTOS_LINK_REQUEST' as const,
});

export const saveRidePhotosMediaToCameraRollRequest = (
  imgUrl: string,
  imageCode: string,
  isVideo = false,
) => ({
  type: 'SAVE_RIDE_PHOTOS_MEDIA_TO_CAMERA_ROLL_REQUEST' as const,
  imgUrl,
  imageCode,
  isVideo,
});

export const shareRidePhotosMediaRequest = (
  imgUrl: string,
  imageCode: string,
  isVideo = false,
) => ({ type: 'SHARE_RIDE_PHOTOS_MEDIA_REQUEST' as const, imgUrl, imageCode, isVideo });

/** Handles a scanned photo code. Calls `reject` if the same code may be scanned again. */
export const handleRidePhotosScanPhotoRequest = (
  code: string,
  resolve: Settle,
  reject: Settle,
) => ({ type: 'HANDLE_RIDE_PHOTOS_QR_REQUEST' as const, code, resolve, reject });
