import { useAppDispatch } from '@/core/store/hooks';
import { trackZulBenefitAction } from '@/engagement/tracking/shopEvents';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { zulScenes } from '@/navigation/scenes/zulScenes';

import type { ZulBenefit } from './assembleBenefits';

/** Returns a function that opens the page of a benefit and tracks it. */
export function useOpenBenefit() {
  const dispatch = useAppDispatch();
  return (benefit: ZulBenefit) => {
    const { id, apiBenefitId = id, title, type } = benefit;
    dispatch(appLinkRequest(zulScenes.getZulDetailsScene(apiBenefitId)));
    trackingServices.trackZul('open ZUL benefit', { ZULBenefitName: title, ZULBenefitType: type });
    trackZulBenefitAction(benefit, 'open');
  };
}
