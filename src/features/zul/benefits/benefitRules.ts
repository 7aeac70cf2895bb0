import type { ZulBenefit } from './assembleBenefits';
import { BenefitStatus } from './loyaltyEnums';

type Dated = Pick<ZulBenefit, 'dateFrom' | 'dateTo'>;
type Judged = Dated & Pick<ZulBenefit, 'status'>;

/** A benefit without a beginning or an end is never on. */
export function benefitInCurrentPeriod({ dateFrom, dateTo }: Dated): boolean {
  const now = Date.now();
  return Boolean(dateFrom && dateTo) && dateFrom! <= now && now < dateTo!;
}

/** Waits for the member to activate it. */
export const isBenefitAvailable = (benefit: Judged) =>
  benefitInCurrentPeriod(benefit) && benefit.status === BenefitStatus.Available;

export const isBenefitOpen = (benefit: Judged) =>
  benefitInCurrentPeriod(benefit) && benefit.status !== BenefitStatus.Restricted;

type Sorted = Pick<ZulBenefit, 'sortOrder'>;

/** In the park's order; without a place in it a benefit stays where it is. */
export const benefitSorter = (one: Sorted, other: Sorted) =>
  Math.sign(one.sortOrder! - other.sortOrder!) || 0;

export const benefitDateFromSorter = (
  { dateFrom: one = 0 }: Pick<ZulBenefit, 'dateFrom'>,
  { dateFrom: other = 0 }: Pick<ZulBenefit, 'dateFrom'>,
) => one - other;
