import { byId, appScene, holdUp, overlay } from './sceneFactory';

export const zulScenes = {
  getZulHomeScene: appScene('ZUL_HOME_SCENE'),
  getZulSelectBenefitScene: overlay('ZUL_SELECT_BENEFIT_SCENE'),
  getZulDetailsScene: overlay('ZUL_BENEFIT_DETAILS_SCENE', byId),
  getZulOnboardingFirstStep: holdUp('ZUL_ONBOARDING_FIRST_SCENE'),
  getZulOnboardingSecondStep: holdUp('ZUL_ONBOARDING_SECOND_SCENE'),
  getZulOnboardingThirdStep: holdUp('ZUL_ONBOARDING_THIRD_SCENE'),
  getZulOnboardingAcceptPushScene: holdUp('ZUL_ONBOARDING_ACCEPT_PUSH_SCENE'),
  getZulCampaignBenefitsAlertScene: holdUp('ZUL_BENEFITS_ALERT_SCENE'),
  getZulActivateBenefitScene: holdUp('ZUL_ACTIVATE_BENEFIT_SCENE', byId),
  getZulAlertScene: holdUp('ZUL_ALERT_SCENE'),
  getZulUseVoucherNone: holdUp('ZUL_BENEFIT_USE_VOUCHER_NONE_SCENE', byId),
};
