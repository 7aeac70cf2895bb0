import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { MessageSheet } from './MessageSheet';
import { getApplicableEntitlementOptionsRequest } from './tourpassUpgradeActions';
import { UPGRADE_INFO } from './upgradeInfo';

const CONFIRM = 'TourPassUpgradeVindelCardWarningConfirm';

/** Explains that the tour pass on a season card is valid for one day, and so is its upgrade. */
export function UpgradeVindelCardTourPassInfoScene({
  route,
}: SceneProps<'UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE'>) {
  const { visualId } = route.params;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const goOn = () => {
    dispatch(getApplicableEntitlementOptionsRequest(visualId));
    navigationService.removeFromFlow(['UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE']);
    trackingServices.trackClick({
      type: 'button',
      label: getText(CONFIRM),
      upgradeInfo: UPGRADE_INFO,
      upgradeType: 'Upgrade in My Velora',
      timestamp: new Date().toString(),
    });
    dispatch(appLinkRequest(mitVeloraScenes.getTourpassUpgradeScene(visualId), UPGRADE_INFO));
  };
  return (
    <MessageSheet
      titleId="TourPassUpgradeVindelCardWarningTitle"
      textId="TourPassUpgradeVindelCardWarningDescription"
      buttonId={CONFIRM}
      onPress={goOn}
    />
  );
}
