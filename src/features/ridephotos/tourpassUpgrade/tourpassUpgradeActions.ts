/** Asks what a card or a tour pass can be upgraded to. */
export const getApplicableEntitlementOptionsRequest = (visualId: string) => ({
  type: 'TOURPASS_UPGRADE_GET_APPLICABLE_ENTITLEMENTS_OPTIONS_REQUEST' as const,
  visualId,
});

/** Puts one of them into the basket, for that pass. */
export const addEntitlementToBasketRequest = (visualId: string, productId: string) => ({
  type: 'TOURPASS_UPGRADE_ADD_ENTITLEMENT_TO_BASKET_REQUEST' as const,
  visualId,
  productId,
});
