import { Page } from '@/ui/layout/Page';
import { HeadingDecor } from '@/ui/text/HeadingDecor';

/** For a link to something that the park has taken away. */
export const PageGone = () => (
  <Page header="floating">
    <HeadingDecor center titleId="AppPageGoneTitle" descriptionId="AppPageGoneText" />
  </Page>
);
