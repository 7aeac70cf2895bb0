import type { MembershipProduct } from '@/features/park/products/assembleProducts';

/** Changes the number of a season card; repeated taps are sent together. */
export const modifyMembershipBasketQuantityRequestWithDelay = (
  product: MembershipProduct,
  quantity: number,
  categoryId?: string,
) => ({
  type: 'MODIFY_MEMBERSHIP_BASKET_QUANTITY_REQUEST_DELAY' as const,
  product,
  quantity,
  categoryId,
});

/** Dispatched when the basket of `getMembershipBasketByIdRequest` is in the store. */
export const ON_MEMBERSHIP_BASKET_RECEIVED = 'ON_MEMBERSHIP_BASKET_RECEIVED';

export const getMembershipBasketByIdRequest = (basketId: string) => ({
  type: 'GET_MEMBERSHIP_BASKET_BY_ID_REQUEST' as const,
  basketId,
});
