/** One product as it was put into a basket, taken out of it, or bought. */
export type TrackedProduct = {
  productId: string;
  title: string;
  price: number | null;
  quantity?: number;
  dateString?: string;
  variant?: 'Monthly' | 'Yearly';
};

/** What was paid, whichever basket it lay in. */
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

/** The two marks that part the entries and fields of a products text. */
const clean = (text = '') => text.replace(/[;,]/g, '');

const productEntry = (category: string, title: string, quantity: number, price: number | null) =>
  [category, clean(title), quantity, (price ?? 0) * quantity].join(';');

/** What Adobe wants beside a product put into a basket ("scAdd") or taken out of it ("scRemove"). */
export const basketChangeValues = (
  kind: 'scAdd' | 'scRemove',
  category: string,
  { title, price }: TrackedProduct,
  quantity: number,
) => ({
  '&&products': productEntry(category, title, quantity || 1, price),
  [`m.${kind}`]: '1',
});

/** What Adobe wants beside a placed order; what holds for all of it hangs on its last product. */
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

/** The products of a tour-pass upgrade, at their unit prices. */
export const upgradeProducts = (items: TrackedProduct[]) =>
  items
    .map(({ title, quantity, price }) =>
      ['Varira', clean(title), quantity || 1, price ?? 0].join(';'),
    )
    .join(',');
