import type { MembershipProduct } from '../../shop/catalogue/assembleProducts';

/** Opens the season cards of the shop; the category is told to the reports on sales. */
export const initMembershipShopRequest = (shopCategoryId?: string, shopCategoryTitle?: string) => ({
  type: 'INIT_MEMBERSHIP_SHOP_REQUEST' as const,
  shopCategoryId,
  shopCategoryTitle,
});

/** `quantity` is how many there are to be, not how many more. */
export const modifyMembershipBasketQuantityRequest = (
  product: MembershipProduct,
  quantity: number,
  categoryId?: string,
) => ({
  type: 'MODIFY_MEMBERSHIP_BASKET_QUANTITY_REQUEST' as const,
  product,
  quantity,
  categoryId,
});
