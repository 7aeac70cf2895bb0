import { getProgram } from '@/ui/images/images';

import { IntroPage } from './IntroPage';

export const ZulOnboardingThirdScene = () => (
  <IntroPage
    index={2}
    picture={getProgram()}
    titleId="ZulThirdIntroSceneTitle"
    bodyId="ZulThirdIntroSceneBody"
  />
);
