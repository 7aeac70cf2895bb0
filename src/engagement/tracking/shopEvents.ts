import { firebaseLogEvent } from './firebaseAnalytics';

/** A product in the form of Firebase's sales reports. Prices are in Danish kroner. */
export type AnalyticsItem = {
  item_id: string;
  item_name: string;
  item_category: string;
  item_category2: 'Regular' | 'Subscription';
  /** "YYYYMMDD" */
  date_selected?: string;
  quantity: number;
  price: number | null;
};

type Sale = { currency: 'DKK'; value: number; items: AnalyticsItem[] };
/** A product that was opened by a link may have no shop category. */
type ViewedItem = Omit<AnalyticsItem, 'item_category'> & { item_category?: string };
type View = Partial<Omit<Sale, 'items'>> & { items?: ViewedItem[] };
export type Purchase = Sale & { transaction_id: string; tax: number };
type DateChoice = { days_to_visit: number; date_selected: string };

/** `value` is missing, not 0, for a product without a price. */
export const fireBaseLogAddToCart = (sale: Omit<Sale, 'value'> & { value?: number }) =>
  firebaseLogEvent('add_to_cart', sale);
export const firebaseLogBeginCheckout = (sale: Sale) => firebaseLogEvent('begin_checkout', sale);
export const trackLogViewCartList = (sale: Sale, cartLocation: 'Top Menu' | 'Button') =>
  firebaseLogEvent('view_cart', { ...sale, go_to_cart_location: cartLocation });
export const trackLogPurchase = (purchase: Purchase) => firebaseLogEvent('purchase', purchase);
export const trackViewItem = (view: View) => firebaseLogEvent('view_item', view);
export const trackLogViewItemList = (view: Partial<Sale>) =>
  firebaseLogEvent('view_item_list', view);
export const trackLogSelectedDateClick = (choice: DateChoice) =>
  firebaseLogEvent('select_date_click', choice);
export const trackLogShopEvent = (name: string) => firebaseLogEvent(name);

type Benefit = { title?: string; type?: string };

/** A press on a loyalty benefit. `action` is "open", "vaelg" or "indloes", for example. */
export function trackZulBenefitAction(benefit: Benefit | undefined, action: string) {
  if (!benefit || !action) return;
  const { title = '', type } = benefit;
  const word = action.toLowerCase();
  const button = type === 'fulgo' ? `zulfulgo_[${title}]_${word}` : `zul_fordel[${title}]_${word}`;
  firebaseLogEvent('click', { [type === 'fulgo' ? 'Zulfulgo' : 'Zulfordel']: button, button });
}
