import { images } from '@/ui/images/images';

import { IntroPage } from './IntroPage';

export const ZulOnboardingFirstScene = () => (
  <IntroPage
    index={0}
    picture={images.zulLogo}
    titleId="ZulFirstIntroSceneTitle"
    bodyId="ZulFirstIntroSceneBody"
  />
);
