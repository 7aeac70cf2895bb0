import { handleRidePhotosLinkRequest } from '@/features/ridephotos/ridePhotoActions';

/** The argument of a link that does not simply open a screen: an id, or "". */
type Target = { id: string };

export const handleShopLinkRequest = (config: Target) => ({
  type: 'HANDLE_SHOP_LINK_REQUEST' as const,
  config,
});
export const handleZombieSnapLinkRequest = () => ({
  type: 'HANDLE_ZOMBIE_SNAP_LINK_REQUEST' as const,
});
export const zulBenefitDeepLinkRequest = (config: Target) => ({
  type: 'ZUL_BENEFIT_DEEPLINK_REQUEST' as const,
  config,
});

/** Page types that need their own action. They are checked before the table of page types. */
export const specialPageTypes: Partial<Record<number, (target: Target) => { type: string }>> = {
  599: handleShopLinkRequest,
  650: handleRidePhotosLinkRequest,
  666: handleZombieSnapLinkRequest,
  702: zulBenefitDeepLinkRequest,
};
