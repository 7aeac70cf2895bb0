/** Who is logged in has changed: an open basket may have other prices now. */
export const tryApplyMembershipDiscountRequest = () => ({
  type: 'TRY_APPLY_MEMBERSHIP_DISCOUNT_REQUEST' as const,
});
