import { Separator } from '../../ui/lists/Separator';
import type { ZulBenefit } from '../benefits/assembleBenefits';
import { benefitDateFromSorter, benefitInCurrentPeriod } from '../benefits/benefitRules';
import { BenefitType } from '../benefits/loyaltyEnums';
import { ZulBenefitsFilter } from '../filter/ZulBenefitsFilter';
import { ZulCarousel } from '../tiles/ZulCarousel';

type Props = { zulMasterBenefits?: ZulBenefit[] };

/** The benefits of the month, as everybody may see them. */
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

/** All else that the programme gives just now. */
export function MasterPersonalBenefits({ zulMasterBenefits = [] }: Props) {
  const benefits = zulMasterBenefits.filter(
    (benefit) => benefit.type === BenefitType.Personal && benefitInCurrentPeriod(benefit),
  );
  if (!benefits.length) return null;
  return (
    <>
      <Separator textId="ZulAllBenefitsHeadline" />
      <ZulBenefitsFilter benefits={benefits} />
    </>
  );
}
