import { IntroPage } from './IntroPage';

import { images } from '@/ui/images/images';

export const ZulOnboardingSecondScene = () => (
  <IntroPage
    index={1}
    picture={images.mainEntranceIcon}
    titleId="ZulSecondIntroSceneTitle"
    bodyId="ZulSecondIntroSceneBody"
  />
);
