type Settle = () => void;

/** The app is back in front: the ride photos on screen may be out of date. */
export const onForegroundUpdateRidePhotosRequest = () => ({
  type: 'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST' as const,
});

/** The photos have changed at the park, whatever the phone holds. */
export const updateRidePhotoDataBackgroundRequest = () => ({
  type: 'UPDATE_RIDE_PHOTO_DATA_BACKGROUND_REQUEST' as const,
});

/** A link asks for the ride photos; what opens depends on login, camera and what was shown before. */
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

/** The text of a scanned photo code; `reject` when it came to nothing and may be tried again. */
export const handleRidePhotosScanPhotoRequest = (
  code: string,
  resolve: Settle,
  reject: Settle,
) => ({ type: 'HANDLE_RIDE_PHOTOS_QR_REQUEST' as const, code, resolve, reject });

export const TOURPASS_SCAN_CONTEXT = { NONE: 'NONE', PURCHASE: 'PURCHASE' } as const;
type TourPassScanContext = keyof typeof TOURPASS_SCAN_CONTEXT;

/** The code of a tour pass, which unlocks the photos of its day. */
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

/** Begins to buy one photo, by its image code. */
export const handleRidePhotosBuildBasketRequest = (code: string) => ({
  type: 'HANDLE_RIDE_PHOTOS_BUILD_BASKET' as const,
  code,
});
