type Settle = () => void;

/** Refreshes the ride photos after the app returns to the foreground. */
export const onForegroundUpdateRidePhotosRequest = () => ({
  type: 'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST' as const,
});

/** Reloads the photos in the background, even if the saved ones are recent. */
export const updateRidePhotoDataBackgroundRequest = () => ({
  type: 'UPDATE_RIDE_PHOTO_DATA_BACKGROUND_REQUEST' as const,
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

export const TOURPASS_SCAN_CONTEXT = { NONE: 'NONE', PURCHASE: 'PURCHASE' } as const;
type TourPassScanContext = keyof typeof TOURPASS_SCAN_CONTEXT;

/** Handles the scanned code of a tour pass, which unlocks the photos of its day. */
export const handleRidePhotosScanTourPassRequest = (
  code: string,
  resolve: Settle,
  reject: Settle,
  context: TourPassScanContext | null = null,
) => ({
  type: 'HANDLE_RIDE_PHOTOS_TOURPASS_QR_REQUEST' as const,
  code,
  resolve,
  reject,
  context,
});

export const goToScanImagePageRequest = () => ({ type: 'RIDE_PHOTO_GO_TO_SCAN_PAGE' as const });

/** Starts the purchase of one photo, by its image code. */
export const handleRidePhotosBuildBasketRequest = (code: string) => ({
  type: 'HANDLE_RIDE_PHOTOS_BUILD_BASKET' as const,
  code,
});
