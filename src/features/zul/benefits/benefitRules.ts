import type { ZulBenefit } from './assembleBenefits';
import { BenefitStatus } from './loyaltyEnums';

type Dated = Pick<ZulBenefit, 'dateFrom' | 'dateTo'>;
type Judged = Dated & Pick<ZulBenefit, 'status'>;

/** False if the benefit has no start or end date. */
export function benefitInCurrentPeriod({ dateFrom, dateTo }: Dated): boolean {
  const now = Date.now();
  return Boolean(dateFrom && dateTo) && dateFrom! <= now && now < dateTo!;
}

/** True if the member can activate the benefit now. */
export const isBenefitAvailable = (benefit: Judged) =>
  benefitInCurrentPeriod(benefit) && benefit.status === BenefitStatus.Available;

export const isBenefitOpen = (benefit: Judged) =>
  benefitInCurrentPeriod(benefit) && benefit.status !== BenefitStatus.Restricted;

type Sorted = Pick<ZulBenefit, 'sortOrder'>;

/** Sorts by the server's order. Benefits without a sort number keep their position. */
export const benefitSorter = (one: Sorted, other: Sorted) =>
  Math.sign(one.sortOrder! - other.sortOrder!) || 0;

export const benefitDateFromSorter = (
  { dateFrom: one = 0 }: Pick<ZulBenefit, 'dateFrom'>,
  { dateFrom: other = 0 }: Pick<ZulBenefit, 'dateFrom'>,
) => one - other;
