import { useAppSelector } from '@/core/store/hooks';
import { productsSelector } from '@/features/park/products/productsSlice';

/** What an upsell rule offers: a season card, a ticket of a shop category, or both. */
export function useUpsellOffer(id: string) {
  const rule = useAppSelector(productsSelector.shopUpsellRules).find((one) => one.id === id);
  const target = rule?.toProductId;
  const memberships = useAppSelector(productsSelector.membershipProducts);
  const categories = useAppSelector(productsSelector.shopCategories);
  return {
    rule,
    membership: rule?.isSubscriptionUpgrade
      ? memberships.find(
          ({ yearlyProductId, monthlyProductId }) =>
            yearlyProductId === target || monthlyProductId === target,
        )
      : undefined,
    category: categories.find(({ productOptions }) =>
      productOptions.some(
        ({ optionAdultProductId, optionChildProductId }) =>
          target && (optionAdultProductId === target || optionChildProductId === target),
      ),
    ),
  };
}

export type UpsellOffer = ReturnType<typeof useUpsellOffer>;
