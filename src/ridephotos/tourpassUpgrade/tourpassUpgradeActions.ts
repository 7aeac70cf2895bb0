/** Asks what a card or a tour pass can be upgraded to. */
export const getApplicableEntitlementOptionsRequest = (visualId: string) => ({
  type: 'TOURPASS_UPGRADE_GET_APPLICABLE_ENTITLEMENTS_OPTIONS_REQUEST' as const,
  visualId,
});
