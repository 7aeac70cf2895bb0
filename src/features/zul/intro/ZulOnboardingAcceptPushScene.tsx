import { images } from '@/ui/images/images';

import { IntroPage } from './IntroPage';

export const ZulOnboardingAcceptPushScene = () => (
  <IntroPage
    index={3}
    picture={images.zulPushNotificationIcon}
    titleId="ZulAcceptPushSceneTitle"
    bodyId="ZulAcceptPushSceneBody"
  />
);
