type Settle = () => void;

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

/** Reloads the photos in the background, even if the saved ones are recent. */
export const updateRidePhotoDataBackgroundRequest = () => ({
  type: 'UPDATE_RIDE_PHOTO_DATA_BACKGROUND_REQUEST' as const,
});
