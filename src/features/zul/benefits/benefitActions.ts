import type { ZulBenefit } from './assembleBenefits';

/** `goBack` runs once the server has activated the benefit, and never after a failure. */
export const activateBenefitRequest = (benefit: ZulBenefit, goBack: () => void) => ({
  type: 'ACTIVATE_BENEFIT_REQUEST' as const,
  benefit,
  goBack,
});

/** `reject` hears that the benefit has not been used. */
export const markBenefitUsedRequest = (benefit: ZulBenefit, reject?: () => void) => ({
  type: 'MARK_BENEFIT_USED_REQUEST' as const,
  benefit,
  reject,
});
