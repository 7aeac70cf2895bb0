import { TermsPage } from '@/features/account/terms/TermsPage';

export const PurchaseDataUsageScene = () => (
  <TermsPage titleId="PurchasePersonalDataTitle" textId="ShopPersonalDataUsage" />
);
