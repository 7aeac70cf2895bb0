import { ShopTerms } from './ShopTerms';

export const PurchaseTermsScene = () => (
  <ShopTerms titleId="PurchaseTermsTitle" textId="ShopTermsAndConditions" />
);
