import { useAppDispatch } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import {
  saveRidePhotosMediaToCameraRollRequest,
  shareRidePhotosMediaRequest,
} from '@/features/ridephotos/ridePhotoActions';

import type { RidePhoto } from './assembleRidePhotos';

const logClick = (name: string) => firebaseLogEvent('click', { Turfoto: name, button: name });

/** Functions that save and share an unlocked photo. */
export function usePhotoActions({ downloadUrl = '', imageCode, isVideo }: RidePhoto) {
  const dispatch = useAppDispatch();
  return {
    save: () => {
      dispatch(saveRidePhotosMediaToCameraRollRequest(downloadUrl, imageCode, isVideo));
      logClick('arkiver_foto');
      trackingServices.trackDownloadRidePhoto();
    },
    share: () => {
      dispatch(shareRidePhotosMediaRequest(downloadUrl, imageCode, isVideo));
      logClick('gem_og_send');
      trackingServices.trackShareRidePhoto();
    },
  };
}
