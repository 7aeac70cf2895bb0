import type { ZulBenefit } from './assembleBenefits';
import { BenefitStatus } from './loyaltyEnums';

type Dated = Pick<ZulBenefit, 'dateFrom' | 'dateTo'>;
type Judged = Dated & Pick<ZulBenefit, 'status'>;

/** False if the benefit has no start or end date. */
export const benefitInCurrentPeriod = ({ dateFrom, dateTo }: Dated, now: number) =>
  Boolean(dateFrom && dateTo) && dateFrom! <= now && now < dateTo!;

/** True if the member can activate the benefit now. */
export const isBenefitAvailable = (benefit: Judged, now: number) =>
  benefitInCurrentPeriod(benefit, now) && benefit.status === BenefitStatus.Available;

/** True if the member has activated the benefit and can still use it. */
export const isBenefitInUse = ({ status }: Pick<Judged, 'status'>) =>
  status === BenefitStatus.Activated || status === BenefitStatus.UsedPartially;

/** Once activated, a benefit may have no dates. It is valid until the server removes it. */
const isWithoutEnd = (benefit: Judged) => !benefit.dateTo && isBenefitInUse(benefit);

export const isBenefitCurrent = (benefit: Judged, now: number) =>
  benefitInCurrentPeriod(benefit, now) || isWithoutEnd(benefit);

/** True for current and future benefits. */
export const isBenefitAhead = (benefit: Judged, now: number) =>
  (benefit.dateTo ?? 0) > now || isWithoutEnd(benefit);

export const isBenefitOpen = (benefit: Judged, now: number) =>
  isBenefitCurrent(benefit, now) && benefit.status !== BenefitStatus.Restricted;

type Sorted = Pick<ZulBenefit, 'sortOrder'>;

/** Sorts by the server's order. Benefits without a sort number keep their position. */
export const benefitSorter = (one: Sorted, other: Sorted) =>
  Math.sign(one.sortOrder! - other.sortOrder!) || 0;

export const benefitDateFromSorter = (
  { dateFrom: one = 0 }: Pick<ZulBenefit, 'dateFrom'>,
  { dateFrom: other = 0 }: Pick<ZulBenefit, 'dateFrom'>,
) => one - other;
