/*
 * Turns a member's benefits into carousel cards. Available benefits shrink to a single promo card,
 * activated ones get a card each, and the position flags are worked out from the finished order.
 */
import type { ZulBenefit, ZulData } from '@/features/zul/benefits/assembleBenefits';
import { BenefitStatus, BenefitType } from '@/features/zul/benefits/loyaltyEnums';
import type { ZulCarouselCard } from '@/features/zul/tiles/carouselCards';

/** One present for all available benefits, then the activated ones with campaigns first. */
export function preprocessPersonalBenefitsForCarousel(
  profile: Pick<ZulData['zulProfile'], 'activatedBenefits'> | undefined,
  benefits: ZulBenefit[],
): ZulCarouselCard[] {
  const waiting = benefits.filter(({ status }) => status === BenefitStatus.Available);
  const activated = (profile?.activatedBenefits ?? []).filter(
    ({ type }) => type !== BenefitType.Fulgo,
  );
  const isCampaign = ({ type }: ZulBenefit) => type === BenefitType.Campaign;
  // Two filters split the list without sorting, so benefits keep their given order within each
  // group.
  const own = [
    ...activated.filter(isCampaign),
    ...activated.filter((benefit) => !isCampaign(benefit)),
  ];
  // Compared by reference below, so one card at most gets `first`; with no personal benefit, none
  // does.
  const firstPersonal = own.find(({ type }) => type === BenefitType.Personal);

  const plain = { first: false, last: false, isPromo: false, promoCounter: 0, isEmpty: false };
  const cards: ZulCarouselCard[] = [
    ...waiting
      .slice(0, 1)
      .map((benefit) => ({ ...benefit, ...plain, isPromo: true, promoCounter: waiting.length })),
    ...own.map((benefit) => ({ ...benefit, ...plain, first: benefit === firstPersonal })),
  ];
  // Set in a second pass because the last card may be the promo card when nothing is activated.
  return cards.map((card, index) => ({ ...card, last: index === cards.length - 1 }));
}
