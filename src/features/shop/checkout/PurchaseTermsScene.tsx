import { TermsPage } from '../../account/terms/TermsPage';

export const PurchaseTermsScene = () => (
  <TermsPage underHeader titleId="PurchaseTermsTitle" textId="ShopTermsAndConditions" />
);
