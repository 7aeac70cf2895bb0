import { TermsPage } from '@/features/account/terms/TermsPage';

export const PurchaseDataUsageScene = () => (
  <TermsPage underHeader titleId="PurchasePersonalDataTitle" textId="ShopPersonalDataUsage" />
);
