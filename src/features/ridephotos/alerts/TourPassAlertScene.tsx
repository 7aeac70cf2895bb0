import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { ridePhotoScenes } from '@/navigation/scenes/ridePhotoScenes';

import { TourPassAlert } from './TourPassAlert';

/** Ride photos come with a tour pass, and here is the way to one. */
export function TourPassAlertScene() {
  const dispatch = useAppDispatch();
  return (
    <TourPassAlert
      titleId="AppRidePhotosTPAlertTitle"
      bodyId="AppRidePhotosTPAlertBody"
      main={{
        bold: true,
        titleId: 'AppRidePhotosTPAlertButton',
        onPress: () => dispatch(popRequest()),
      }}
      other={{
        bold: true,
        titleId: 'AppRidePhotosTPAlertCancel',
        onPress: () => dispatch(appLinkRequest(ridePhotoScenes.getBuyTourPassScene())),
      }}
    />
  );
}
