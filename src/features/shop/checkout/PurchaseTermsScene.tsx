import { TermsPage } from '@/ui/content/TermsPage';

export const PurchaseTermsScene = () => (
  <TermsPage titleId="PurchaseTermsTitle" textId="ShopTermsAndConditions" />
);
