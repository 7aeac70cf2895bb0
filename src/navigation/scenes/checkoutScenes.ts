import type { SceneKey } from './sceneParams';

/** What the app asks about the buyer. Each opens only if the answer is not known yet. */
export const buyerQuestions: readonly SceneKey[] = [
  'PURCHASE_FIRST_NAME_SCENE',
  'PURCHASE_LAST_NAME_SCENE',
  'PURCHASE_PERMISSION_SCENE',
];

/** The choice of a payment method, and the bank's page. */
export const paymentScenes: readonly SceneKey[] = [
  'APP_SHOP_PAYING_SCENE',
  'APP_SHOP_PAYING_WEBVIEW_SCENE',
];

/** Only show what is about to be bought. */
export const summaryScenes: readonly SceneKey[] = [
  'PURCHASE_SUMMARY_SCENE',
  'PASS_UPGRADE_BASKET_SCENE',
];

/** All screens from the basket to the payment, except the login. */
export const checkoutScenes: readonly SceneKey[] = [
  'APP_SHOP_BASKET_SCENE',
  'APP_SHOP_EXPIRED_ORDERLINE_SCENE',
  'MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE',
  'MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE',
  'MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE',
  'RIDE_BUY_TICKET_SCENE',
  ...summaryScenes,
  ...buyerQuestions,
  ...paymentScenes,
];
