import { images } from '@/ui/images/images';

import { IntroPage } from './IntroPage';

export const ZulOnboardingSecondScene = () => (
  <IntroPage
    index={1}
    picture={images.mainEntranceIcon}
    titleId="ZulSecondIntroSceneTitle"
    bodyId="ZulSecondIntroSceneBody"
  />
);
