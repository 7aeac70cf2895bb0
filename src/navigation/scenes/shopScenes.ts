import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import type { BasketItem } from '@/features/shop/basket/basketItem';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';

import { scene } from './sceneFactory';
import type { SceneParams } from './sceneParams';

type DatePicker = SceneParams['SLIDE_DATE_PICKER_SCENE'];

const subscriptionPayment = (isMembershipSubscriptionPaymentChange = false) => ({
  isMembershipSubscriptionPaymentChange,
});

/** The steps of a purchase: choices, the buyer's details, terms, payment, confirmation. */
export const shopScenes = {
  getSlideDatePickerScene: scene(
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
    (
      membershipItem: MembershipProduct,
      quantity: number,
      categoryId?: string,
      basketItem?: BasketItem,
    ) => ({ membershipItem, quantity, categoryId, basketItem }),
  ),
  getAppShopUpsellScene: scene(
    'APP_SHOP_UPSELL_SCENE',
    (offer: SceneParams['APP_SHOP_UPSELL_SCENE']) => ({ ...offer }),
  ),
  getGoldPassPopUpScene: scene('GOLD_PASS_DISCOUNT_POP_UP_SCENE'),

  getPurchaseSummeryScene: scene('PURCHASE_SUMMARY_SCENE', (context: PurchaseContext) => ({
    context,
  })),
  getPurchaseFirstNameScene: scene('PURCHASE_FIRST_NAME_SCENE'),
  getPurchaseLastNameScene: scene('PURCHASE_LAST_NAME_SCENE'),
  getPurchasePermissionScene: scene('PURCHASE_PERMISSION_SCENE'),
  getPurchaseTermsScene: scene('PURCHASE_TERMS_SCENE'),
  getPurchaseDataUsageScene: scene('PURCHASE_DATA_USAGE_SCENE'),
  getCreateAccountMethodScene: scene('CREATE_ACCOUNT_METHOD_SCENE'),

  getAppShopPayingScene: scene('APP_SHOP_PAYING_SCENE', subscriptionPayment),
  getAppShopPayingWebviewScene: scene('APP_SHOP_PAYING_WEBVIEW_SCENE', subscriptionPayment),
  getPurchaseConfirmationScene: scene(
    'PURCHASE_CONFIRMATION_SCENE',
    (
      email?: string,
      quantity: number = 0,
      rideProduct?: unknown,
      order?: SceneParams['PURCHASE_CONFIRMATION_SCENE']['order'],
    ) => ({ email, quantity, rideProduct, order }),
  ),
  getUnlockRidePhotosPopUpScene: scene('UNLOCK_RIDEPHOTOS_POPUP_SCENE'),
};
