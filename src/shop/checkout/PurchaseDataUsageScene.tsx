import { ShopTerms } from './ShopTerms';

export const PurchaseDataUsageScene = () => (
  <ShopTerms titleId="PurchasePersonalDataTitle" textId="ShopPersonalDataUsage" />
);
