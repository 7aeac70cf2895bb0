const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key };

/** What is being bought: it decides which basket the server means and how the purchase ends. */
export const PURCHASE_FLOW_CONTEXT = named(
  'REGULAR',
  'MEMBERSHIP',
  'RIDE_PHOTO',
  'SINGLE_RIDE',
  'ADD_CARD',
  'UPGRADE_CARD',
  'UPGRADE_KVR_CARD',
);
export type PurchaseContext = keyof typeof PURCHASE_FLOW_CONTEXT;

export const PaymentMethod = named(
  'CreditCard',
  'MobilePay',
  'MobilePayAppPayments',
  'MobilePaySubscription',
  'SavedCreditCard',
);
export type PaymentMethodName = keyof typeof PaymentMethod;

/** How far the server is with an order; "None" also stands for a question without an answer. */
export const BasketPlaceOrderStatus = named(
  'None',
  'InProgress',
  'Succeeded',
  'Failed',
  'FailedCancelled',
);
export type PlaceOrderStatus = keyof typeof BasketPlaceOrderStatus;
