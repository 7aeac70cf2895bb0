import { TermsPage } from '@/features/account/terms/TermsPage';

export const PurchaseTermsScene = () => (
  <TermsPage underHeader titleId="PurchaseTermsTitle" textId="ShopTermsAndConditions" />
);
