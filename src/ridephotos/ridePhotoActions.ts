/** A link asks for the ride photos; what opens depends on login, camera and what was shown before. */
export const handleRidePhotosLinkRequest = () => ({
  type: 'HANDLE_RIDE_PHOTOS_LINK_REQUEST' as const,
});

/** The app is back in front: the ride photos on screen may be out of date. */
export const onForegroundUpdateRidePhotosRequest = () => ({
  type: 'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST' as const,
});
