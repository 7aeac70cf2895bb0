import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { TourPassAlert } from './TourPassAlert';

/** Explains that ride photos are part of the tour pass, and offers to buy one. */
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
        onPress: () => dispatch(appLinkRequest(scenes.getBuyTourPassScene())),
      }}
    />
  );
}
