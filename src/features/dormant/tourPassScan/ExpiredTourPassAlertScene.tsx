import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { removeScreen } from '@/ui/sheets/removeScreen';

import { TourPassAlert } from './TourPassAlert';

/** Explains that the tour pass has expired, and offers to scan another one. */
export function ExpiredTourPassAlertScene({ route }: SceneProps<'EXPIRED_TOUR_PASS_ALERT_SCENE'>) {
  const dispatch = useAppDispatch();
  return (
    <TourPassAlert
      titleId="AppRidePhotosTPExpiredAlertTitle"
      bodyId="AppRidePhotosTPExpiredAlertDescription"
      main={{
        size: 'large',
        titleId: 'AppRidePhotosTPExpiredAlertCTA',
        onPress: () => dispatch(appLinkRequest(scenes.getScanRidePhotosTourPassScene())),
      }}
      other={{
        titleId: 'AppRidePhotosTPExpiredAlertCancel',
        onPress: () => removeScreen(route.key),
      }}
    />
  );
}
