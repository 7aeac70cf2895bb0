const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key };

/** The kind of purchase. It decides which basket is bought and what happens after the payment. */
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

const { ADD_CARD, UPGRADE_CARD, UPGRADE_KVR_CARD } = PURCHASE_FLOW_CONTEXT;

/** The purchase changes a season card that the buyer has, and brings no new one. */
export const isForExistingCard = (context: string) =>
  ([ADD_CARD, UPGRADE_CARD, UPGRADE_KVR_CARD] as string[]).includes(context);

export const PaymentMethod = named(
  'CreditCard',
  'MobilePay',
  'MobilePayAppPayments',
  'MobilePaySubscription',
  'SavedCreditCard',
);
export type PaymentMethodName = keyof typeof PaymentMethod;

/** The status of an order on the server. "None" is also used when the server did not answer. */
export const BasketPlaceOrderStatus = named(
  'None',
  'InProgress',
  'Succeeded',
  'Failed',
  'FailedCancelled',
);
export type PlaceOrderStatus = keyof typeof BasketPlaceOrderStatus;
