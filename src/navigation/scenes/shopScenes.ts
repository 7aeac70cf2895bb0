import type { BasketItem } from '@/features/shop/basket/basketItem';
import type { MembershipProduct } from '@/features/shop/catalogue/assembleProducts';

import { holdUp, overlay, scene } from './sceneFactory';
import type { SceneParams } from './sceneParams';

type DatePicker = SceneParams['SLIDE_DATE_PICKER_SCENE'];
type OldDatePicker = SceneParams['PURCHASE_DATE_PICKER_SCENE'];

const subscriptionPayment = (isMembershipSubscriptionPaymentChange = false) => ({
  isMembershipSubscriptionPaymentChange,
});

/** The steps of a purchase: choices, the buyer's details, terms, payment, confirmation. */
export const shopScenes = {
  getSlideDatePickerScene: holdUp(
    'SLIDE_DATE_PICKER_SCENE',
    (options: Partial<DatePicker>): DatePicker => ({
      ...options,
      theme: options.theme ?? 'white',
    }),
  ),
  getAppShopChangeBasketScene: scene(
    'APP_SHOP_CHANGE_BASKET_SCENE',
    (basketItem: BasketItem, categoryId?: string) => ({ basketItem, categoryId }),
  ),
  getAppShopChangeMembershipBasketScene: scene(
    'APP_SHOP_CHANGE_BASKET_SCENE',
    (membershipItem: MembershipProduct, quantity: number, categoryId?: string) => ({
      membershipItem,
      quantity,
      categoryId,
    }),
  ),
  getAppShopUpsellScene: scene(
    'APP_SHOP_UPSELL_SCENE',
    (offer: SceneParams['APP_SHOP_UPSELL_SCENE']) => ({ ...offer }),
  ),
  getGoldPassPopUpScene: scene('GOLD_PASS_DISCOUNT_POP_UP_SCENE'),

  getPurchaseSummeryScene: overlay('PURCHASE_SUMMARY_SCENE'),
  getPurchaseFirstNameScene: overlay('PURCHASE_FIRST_NAME_SCENE'),
  getPurchaseLastNameScene: overlay('PURCHASE_LAST_NAME_SCENE'),
  getPurchasePermissionScene: overlay('PURCHASE_PERMISSION_SCENE'),
  getPurchaseTermsScene: holdUp('PURCHASE_TERMS_SCENE'),
  getPurchaseDataUsageScene: holdUp('PURCHASE_DATA_USAGE_SCENE'),
  getCreateAccountMethodScene: holdUp('CREATE_ACCOUNT_METHOD_SCENE'),

  getAppShopPayingScene: scene('APP_SHOP_PAYING_SCENE', subscriptionPayment),
  getAppShopPayingWebviewScene: scene('APP_SHOP_PAYING_WEBVIEW_SCENE', subscriptionPayment),
  getPurchaseConfirmationScene: holdUp(
    'PURCHASE_CONFIRMATION_SCENE',
    (email?: string, quantity: number = 0, rideProduct?: unknown) => ({
      email,
      quantity,
      rideProduct,
    }),
  ),
  getUnlockRidePhotosPopUpScene: scene('UNLOCK_RIDEPHOTOS_POPUP_SCENE'),

  // No screens in this app, but their names are still used as keys
  getPurchaseShopScene: overlay('PURCHASE_SHOP_SCENE'),
  getSlideProductDescriptionScene: overlay(
    'SLIDE_PRODUCT_DESCRIPTION_SCENE',
    ({ productId, conceptId }: SceneParams['SLIDE_PRODUCT_DESCRIPTION_SCENE']) => ({
      productId,
      conceptId,
    }),
  ),
  getPurchaseEmailScene: overlay('PURCHASE_EMAIL_SCENE'),
  getPurchaseEntranceTicketScene: overlay('SELECT_PURCHASE_ENTRANCE_TICKET_SCENE', null, {
    titleId: 'EntranceTicketPurchaseNavTitle',
  }),
  getBasketScene: holdUp('BASKET_SCENE', null, { titleId: 'BasketOverviewNavTitle' }),
  getPurchaseDatePickerScene: holdUp(
    'PURCHASE_DATE_PICKER_SCENE',
    (options: Partial<OldDatePicker>): OldDatePicker => ({
      ...options,
      calendar: options.calendar ?? [],
      theme: options.theme ?? 'dark',
    }),
    { titleId: 'DatePickerSceneNavTitle' },
  ),
  getPurchaseUpsaleFeaturedAftenrytmeScene: holdUp('PURCHASE_UPSALE_FEATURED_AFTENRYTME_SCENE'),
  getPurchaseUpsaleRelatedProductsScene: overlay('PURCHASE_UPSALE_RELATED_PRODUCTS_SCENE', null, {
    titleId: 'PurchaseUpsaleRelatedNavTitle',
  }),
  getPurchaseMembershipTermsScene: holdUp('PURCHASE_MEMBERSHIP_TERMS_SCENE'),
  getPurchaseReceiptScene: holdUp('PURCHASE_RECEIPT_SCENE'),
};
