import { TermsPage } from '@/ui/content/TermsPage';

/** Explains the consent to receive news by e-mail. */
export const NewsletterTermsScene = () => (
  <TermsPage titleId="EmailPermissionNavTitle" textId="NewsletterTermsAndConditions" />
);
