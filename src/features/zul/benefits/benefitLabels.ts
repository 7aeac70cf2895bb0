import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';

import type { ZulBenefit, ZulLabelOverrides } from './assembleBenefits';

/** The app texts that a benefit can override. */
const labels = {
  labelOverrideActivateBenefit: 'ZulActivateBenefit',
  labelOverrideBenefitUsedFully: 'ZulBenefitWasUsedFully',
  labelOverrideConfirmAccept: 'ZulBenefitConfirmAccept',
  labelOverrideMarkAsUsed: 'ZulBenefitMarkAsUsed',
  labelOverrideOnlyForEmployees: 'ZulOnlyForEmployees',
  labelOverrideShowToEmployee: 'ZulShowToEmployee',
  labelOverrideShowCodeAtCounter: 'ZulShowCodeAtCounter',
  labelOverrideYourVoucherCode: 'ZulYourVoucherCode',
} satisfies Record<keyof ZulLabelOverrides, TextId>;

export function useBenefitLabel({ labelOverrides }: Pick<ZulBenefit, 'labelOverrides'>) {
  const getText = useGetText();
  return (label: keyof typeof labels) => labelOverrides?.[label] || getText(labels[label]);
}
