import type { MembershipProduct } from '@/features/park/products/assembleProducts';

/** Opens the list of season cards. The category is for analytics. */
export const initMembershipShopRequest = (shopCategoryId?: string, shopCategoryTitle?: string) => ({
  type: 'INIT_MEMBERSHIP_SHOP_REQUEST' as const,
  shopCategoryId,
  shopCategoryTitle,
});

/** Opens a basket, or gets the start dates of a new day. Shows no alert. */
export const openMembershipBasketRequest = () => ({
  type: 'OPEN_MEMBERSHIP_BASKET_REQUEST' as const,
});

/** Adds a season card that was offered instead of tickets to the basket, and opens its page. */
export const buyOfferedSeasonCardRequest = (product: MembershipProduct) => ({
  type: 'BUY_OFFERED_SEASON_CARD_REQUEST' as const,
  product,
});

/** `quantity` is the new total for this card, not the difference. */
export const modifyMembershipBasketQuantityRequest = (
  product: Pick<MembershipProduct, 'id'>,
  quantity: number,
  categoryId?: string,
) => ({
  type: 'MODIFY_MEMBERSHIP_BASKET_QUANTITY_REQUEST' as const,
  product,
  quantity,
  categoryId,
});

/** The same for repeated taps: the changes are sent together, 1 s after the last one. */
export const modifyMembershipQuantityMiniBasketRequestWithDelay = (
  product: MembershipProduct,
  quantity: number,
  categoryId?: string,
) => ({
  type: 'MODIFY_MEMBERSHIP_QUANTITY_MINI_BASKET_REQUEST_WITH_DELAY' as const,
  product,
  quantity,
  categoryId,
});

/** `value` is from the option list `validFrom`. All cards in a basket start on the same day. */
export const toggleMembershipStartDateRequest = (value: number) => ({
  type: 'TOGGLE_MEMBERSHIP_START_DATE_REQUEST' as const,
  value,
});

/** Sends the changes that the server has not confirmed, and gets the new total. */
export const settleMembershipBasketRequest = () => ({
  type: 'SETTLE_MEMBERSHIP_BASKET_REQUEST' as const,
});
