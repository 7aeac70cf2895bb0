import { TermsPage } from '@/features/account/terms/TermsPage';

export const PurchaseTermsScene = () => (
  <TermsPage titleId="PurchaseTermsTitle" textId="ShopTermsAndConditions" />
);
