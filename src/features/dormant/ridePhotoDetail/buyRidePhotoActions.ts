/** Starts the purchase of one photo, by its image code. */
export const handleRidePhotosBuildBasketRequest = (code: string) => ({
  type: 'HANDLE_RIDE_PHOTOS_BUILD_BASKET' as const,
  code,
});
