import { TermsPage } from './TermsPage';

/** What a consent to news by e-mail means. */
export const NewsletterTermsScene = () => (
  <TermsPage titleId="EmailPermissionNavTitle" textId="NewsletterTermsAndConditions" />
);
