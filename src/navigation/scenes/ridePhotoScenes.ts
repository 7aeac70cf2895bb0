import { byId, holdUp, overlay } from './sceneFactory';

export const ridePhotoScenes = {
  getRidePhotosPreLoginScene: holdUp('PRE_LOGIN_RIDE_PHOTOS_SCENE'),
  getRidePhotosScanPhotoScene: holdUp('SCAN_PHOTO_RIDE_PHOTOS_SCENE', (fromMenu?: boolean) => ({
    fromMenu,
  })),
  getRidePhotosDetailScene: overlay('GALLERY_RIDE_PHOTOS_DETAIL_SCENE', byId),
  getRideVideosDetailScene: overlay('GALLERY_RIDE_PHOTOS_VIDEO_DETAILS_SCENE', byId),
  getBuyTourPassScene: overlay('BUY_TOUR_PASS_SCENE'),
  getScanRidePhotosTourPassScene: holdUp(
    'SCAN_RIDE_PHOTOS_TOUR_PASS_SCENE',
    (context?: 'NONE' | 'PURCHASE') => ({ context }),
  ),
  getExpiredTourPassAlertScene: holdUp('EXPIRED_TOUR_PASS_ALERT_SCENE'),
};
