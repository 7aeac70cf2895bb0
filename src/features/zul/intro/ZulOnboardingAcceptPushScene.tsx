import { IntroPage } from './IntroPage';

import { images } from '@/ui/images/images';

export const ZulOnboardingAcceptPushScene = () => (
  <IntroPage
    index={3}
    picture={images.zulPushNotificationIcon}
    titleId="ZulAcceptPushSceneTitle"
    bodyId="ZulAcceptPushSceneBody"
  />
);
