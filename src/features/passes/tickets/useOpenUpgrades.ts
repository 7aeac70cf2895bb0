import { useAppDispatch } from '@/core/store/hooks';
import {
  getApplicableEntitlementOptionsRequest,
  removeTourPassEntitlementIds,
} from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

/** Returns a function that shows the possible upgrades of a tour pass in the member's account. */
export function useOpenUpgrades(visualId: string) {
  const dispatch = useAppDispatch();
  return (trackingPageType?: string) => {
    // They may have changed.
    dispatch(removeTourPassEntitlementIds(visualId));
    dispatch(getApplicableEntitlementOptionsRequest(visualId));
    dispatch(appLinkRequest(mitVeloraScenes.getTourpassUpgradeScene(visualId), trackingPageType));
  };
}
