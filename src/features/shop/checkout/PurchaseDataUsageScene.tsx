import { TermsPage } from '@/ui/content/TermsPage';

export const PurchaseDataUsageScene = () => (
  <TermsPage titleId="PurchasePersonalDataTitle" textId="ShopPersonalDataUsage" />
);
