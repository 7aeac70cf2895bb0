import type { Assembled } from '@/features/shop/catalogue/assembled';
import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { MembershipUpgradeOptionWire } from './upgradeWire';

const toOption = (wire: MembershipUpgradeOptionWire) => ({
  id: wire.Id,
  /** The product that the upgrade is bought as. */
  productId: wire.ProductId,
  /** The kinds of card that may take it. */
  upgradeFromKinds: wire.UpgradeFromKinds ?? [],
  productName: wire.ProductName,
  benefits: wire.Benefits ?? [],
  priceLabel: wire.PriceLabel,
  normalPriceLabel: wire.NormalPriceLabel,
  image: wire.Picture,
  sortOrder: wire.SortOrder ?? 0,
  splashText: wire.SplashText,
  legalSummary: wire.LegalSummary,
  isRecommended: wire.IsRecommended,
  upgradeKindType: wire.UpgradeKindType,
});

/** A better season card that some cards can be turned into. */
export type MembershipUpgradeOption = Assembled<typeof toOption>;

export const assembleMembershipUpgradeOptions = (
  answer: ListWire<MembershipUpgradeOptionWire>,
  stored: MembershipUpgradeOption[],
) =>
  assembleData<MembershipUpgradeOptionWire, MembershipUpgradeOption>(
    answer,
    stored,
    (record, wire) => ({ ...record, ...toOption(wire) }),
  );
