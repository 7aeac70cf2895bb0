import { Page } from '@/ui/layout/Page';
import { HeadingDecor } from '@/ui/text/HeadingDecor';

/** Shown when a link leads to something that the park has removed. */
export const PageGone = () => (
  <Page header="floating">
    <HeadingDecor center titleId="AppPageGoneTitle" descriptionId="AppPageGoneText" />
  </Page>
);
