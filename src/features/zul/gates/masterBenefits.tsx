import { useMinute } from '@/core/time/useMinute';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import {
  benefitDateFromSorter,
  benefitInCurrentPeriod,
} from '@/features/zul/benefits/benefitRules';
import { BenefitType } from '@/features/zul/benefits/loyaltyEnums';
import { ZulBenefitsFilter } from '@/features/zul/filter/ZulBenefitsFilter';
import { ZulCarousel } from '@/features/zul/tiles/ZulCarousel';
import { Separator } from '@/ui/lists/Separator';

type Props = { zulMasterBenefits?: ZulBenefit[] };

/** Monthly benefits from the public catalogue. */
export function MasterFulgos({ zulMasterBenefits = [] }: Props) {
  const fulgos = zulMasterBenefits
    .filter(({ type }) => type === BenefitType.Fulgo)
    .sort(benefitDateFromSorter);
  if (!fulgos.length) return null;
  return (
    <>
      <Separator textId="ZulMonthlyFulgosHeadline" />
      <ZulCarousel benefits={fulgos} />
    </>
  );
}

/** Current personal benefits from the public catalogue. */
export function MasterPersonalBenefits({ zulMasterBenefits = [] }: Props) {
  const now = useMinute();
  const benefits = zulMasterBenefits.filter(
    (benefit) => benefit.type === BenefitType.Personal && benefitInCurrentPeriod(benefit, now),
  );
  if (!benefits.length) return null;
  return (
    <>
      <Separator textId="ZulAllBenefitsHeadline" />
      <ZulBenefitsFilter benefits={benefits} />
    </>
  );
}
