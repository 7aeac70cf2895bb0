import { IntroPage } from './IntroPage';

import { getProgram } from '@/ui/images/images';

export const ZulOnboardingThirdScene = () => (
  <IntroPage
    index={2}
    picture={getProgram()}
    titleId="ZulThirdIntroSceneTitle"
    bodyId="ZulThirdIntroSceneBody"
  />
);
