import { IntroPage } from './IntroPage';

import { images } from '@/ui/images/images';

export const ZulOnboardingFirstScene = () => (
  <IntroPage
    index={0}
    picture={images.zulLogo}
    titleId="ZulFirstIntroSceneTitle"
    bodyId="ZulFirstIntroSceneBody"
  />
);
