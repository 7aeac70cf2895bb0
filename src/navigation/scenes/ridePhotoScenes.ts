import { byId, scene } from './sceneFactory';

export const ridePhotoScenes = {
  getRidePhotosPreLoginScene: scene('PRE_LOGIN_RIDE_PHOTOS_SCENE'),
  getRidePhotosScanPhotoScene: scene('SCAN_PHOTO_RIDE_PHOTOS_SCENE', (fromMenu?: boolean) => ({
    fromMenu,
  })),
  getRidePhotosDetailScene: scene('GALLERY_RIDE_PHOTOS_DETAIL_SCENE', byId),
  getRideVideosDetailScene: scene('GALLERY_RIDE_PHOTOS_VIDEO_DETAILS_SCENE', byId),
  getExpiredTourPassAlertScene: scene('EXPIRED_TOUR_PASS_ALERT_SCENE'),
};
