import { createAction } from '@reduxjs/toolkit';

/** Loads the possible upgrades of a season card or tour pass. */
export const getApplicableEntitlementOptionsRequest = (visualId: string) => ({
  type: 'TOURPASS_UPGRADE_GET_APPLICABLE_ENTITLEMENTS_OPTIONS_REQUEST' as const,
  visualId,
});

/** Adds one of these upgrades to the basket. */
export const addEntitlementToBasketRequest = (visualId: string, productId: string) => ({
  type: 'TOURPASS_UPGRADE_ADD_ENTITLEMENT_TO_BASKET_REQUEST' as const,
  visualId,
  productId,
});

/** Forgets the possible upgrades of a pass, so that old ones are not shown while they are loaded. */
export const removeTourPassEntitlementIds = createAction<string>(
  'tourpassUpgrade/removeTourPassEntitlementIds',
);
