import type { ZulBenefit } from './assembleBenefits';

/** Activates a benefit. Calls `goBack` only on success. */
export const activateBenefitRequest = (benefit: ZulBenefit, goBack: () => void) => ({
  type: 'ACTIVATE_BENEFIT_REQUEST' as const,
  benefit,
  goBack,
});

/** Marks a benefit as used. Calls `reject` if that failed. */
export const markBenefitUsedRequest = (benefit: ZulBenefit, reject?: () => void) => ({
  type: 'MARK_BENEFIT_USED_REQUEST' as const,
  benefit,
  reject,
});
