import { useEffect } from 'react';

import { useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { trackViewItem, type AnalyticsItem } from '@/engagement/tracking/shopEvents';
import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import { findCategoryLink } from '@/features/shop/tracking/analyticsItems';

import type { ProductOptionView } from './productOptions';

type View = {
  categoryId?: string;
  /** "20260724" */
  dateSelected?: string;
  dontTrack?: boolean;
} & (
  | { membership: false; products: readonly ProductOptionView[] }
  | { membership: true; products: readonly MembershipProduct[]; price: number }
);

type Viewed = Pick<AnalyticsItem, 'item_id' | 'item_name' | 'item_category2' | 'price'>;

const toViewed = (
  product: { plu?: string; title?: string } | undefined,
  price: number | undefined,
  item_category2: AnalyticsItem['item_category2'],
): Viewed[] =>
  product
    ? [
        {
          item_id: product.plu ?? '',
          item_name: product.title ?? '',
          item_category2,
          price: price ?? 0,
        },
      ]
    : [];

const viewedOf = (view: View) =>
  view.membership
    ? view.products.flatMap((product) => toViewed(product, view.price, 'Subscription'))
    : view.products.flatMap((option) => [
        ...toViewed(option.adultProduct, option.adultProductPrice?.priceWithDiscount, 'Regular'),
        ...toViewed(option.childProduct, option.childProductPrice?.priceWithDiscount, 'Regular'),
      ]);

/** Reports the products on screen to analytics, again when they change. */
export function useViewItem(view: View) {
  const { categoryId, dateSelected, dontTrack } = view;
  const category = useAppSelector((state) => findCategoryLink(categoryId)(state)?.title);
  const items = useEqualSelector(() =>
    viewedOf(view).map((item) => ({
      ...item,
      ...(category && { item_category: category }),
      quantity: 1,
      ...(dateSelected && { date_selected: dateSelected }),
    })),
  );
  useEffect(() => {
    if (dontTrack || items.length === 0) return;
    const value = items.reduce((sum, { price }) => sum + (price ?? 0), 0);
    trackViewItem({ currency: 'DKK', value, items });
  }, [items, dontTrack]);
}
