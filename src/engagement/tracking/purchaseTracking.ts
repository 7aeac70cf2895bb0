import { adobeAction } from './adobeTracking';
import {
  basketChangeValues,
  purchaseValues,
  upgradeProducts,
  type TrackedProduct,
  type TrackedPurchase,
} from './commerceTexts';
import { filterTrackingParameters } from './trackingParameters';
import { action, namedAction } from './trackingRow';

type BasketChange = { product: TrackedProduct; quantity: number; isMembership: boolean };

const basketChange =
  (kind: 'scAdd' | 'scRemove') =>
  ({ product, quantity, isMembership }: BasketChange, extra?: object) => {
    const category = isMembership ? 'Revurozava' : 'Entre og varira';
    const record = filterTrackingParameters({
      ...extra,
      quantity,
      productName: product.title,
      productSKU: product.productId,
      productType: isMembership ? 'membership' : 'regular',
      ...(isMembership && { variant: product.variant }),
      productPrice: product.price ?? 0,
      category,
    });
    adobeAction(kind, { ...record, ...basketChangeValues(kind, category, product, quantity) });
  };

/** The start of a season card, by the index of the buyer's choice. */
const startTexts = ['', 'today', 'next month', 'in two months', 'in three months'];

/**
 * Baskets, orders and season-card subscriptions. These functions do not read the store: the worker
 * that changes a basket or places an order passes the values.
 */
export const purchaseTracking = {
  trackAddToBasket: basketChange('scAdd'),
  trackRemoveFromBasket: basketChange('scRemove'),
  /** Also used, without items, when a payment card is added to a season card. */
  trackPurchase: (purchase: TrackedPurchase, extra?: object) => {
    const record = { ...extra, ...purchase, basketId: purchase.basketId ?? '' };
    const parameters = filterTrackingParameters(record);
    adobeAction('purchase', { ...parameters, ...purchaseValues(purchase) });
  },
  /** Does nothing without an upgrade type: then the order was not a tour-pass upgrade. */
  trackTourpassUpgradePurchase: (
    { items, paymentMethod }: TrackedPurchase,
    upgradeType: string | null,
    extra?: object,
  ) => {
    if (!upgradeType) return;
    const products = { '&&products': upgradeProducts(items) };
    const upgrade = { ...products, paymentMethod, upgradeType, upgradeFrom: 'Varira' };
    namedAction('purchase', { ...extra, ...upgrade });
  },
  /** Called once for each season card of the order. */
  trackSubscriptionPurchase: action(
    'subscriptionPurchase',
    (product: string, startChoice: number, paymentMethod = '') => ({
      product,
      subscriptionType: 'yearly',
      subscriptionStartData: startTexts[startChoice] ?? '',
      paymentMethod,
    }),
  ),
  trackAddSubscription: action('addSubscription', (subscriptionType?: string) => ({
    subscriptionType,
  })),
  trackRemoveSubscription: action(
    'removeSubscription',
    (subscriptionType: string | undefined, cancellationReason: string) => ({
      subscriptionType,
      cancellationReason,
    }),
  ),
  trackSwitchBasketClick: action('switch basket click', (buttonLabel: string) => ({ buttonLabel })),
};
