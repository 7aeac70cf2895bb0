/** A product that was added to a basket, removed from it, or bought. */
export type TrackedProduct = {
  productId: string;
  title: string;
  price: number | null;
  quantity?: number;
  dateString?: string;
  variant?: 'Monthly' | 'Yearly';
};

/** A purchase, from any of the baskets. */
export type TrackedPurchase = {
  total: number;
  items: TrackedProduct[];
  currency: 'DKK';
  category: string;
  paymentMethod: string;
  basketId?: string | null;
  tax?: number;
  productType?: 'regular';
  subscriptionType?: 'Monthly' | 'Yearly';
  subscriptionStartDate?: string;
};

/** Removes the separators of the products text: "," between products and ";" between fields. */
export const clean = (text = '') => text.replace(/[;,]/g, '');

const productEntry = (category: string, title: string, quantity: number, price: number | null) =>
  [category, clean(title), quantity, (price ?? 0) * quantity].join(';');

/** Extra values for Adobe when a product is added to a basket ("scAdd") or removed ("scRemove"). */
export const basketChangeValues = (
  kind: 'scAdd' | 'scRemove',
  category: string,
  { title, price }: TrackedProduct,
  quantity: number,
) => ({
  '&&products': productEntry(category, title, quantity || 1, price),
  [`m.${kind}`]: '1',
});

/** Extra values for Adobe about an order. Values for the whole order follow its last product. */
export function purchaseValues(purchase: TrackedPurchase) {
  const { items, category, paymentMethod, subscriptionType, subscriptionStartDate } = purchase;
  const products = items.map(({ title, quantity, price }) =>
    productEntry(category, title, quantity || 1, price),
  );
  const variables = [
    paymentMethod && `eVar5=${clean(paymentMethod)}`,
    subscriptionType && `evar11=${clean(subscriptionType)}`,
    subscriptionStartDate && `evar12=${clean(subscriptionStartDate)}`,
  ];
  const event = `event21=${clean(category) || 'Entre og varira'}`;
  const fields = [products.join(','), event, variables.filter(Boolean).join('|')];
  return {
    '&&events': 'event21',
    '&&products': fields.join(';').replace(/;$/, ''),
    'm.purchaseID': purchase.basketId ?? '',
    'm.purchase': '1',
  };
}

/** The products of a tour-pass upgrade, with the price of one piece each. */
export const upgradeProducts = (items: TrackedProduct[]) =>
  items
    .map(({ title, quantity, price }) =>
      ['Varira', clean(title), quantity || 1, price ?? 0].join(';'),
    )
    .join(',');
