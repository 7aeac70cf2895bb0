import { byId, scene } from './sceneFactory';

export const zulScenes = {
  getZulHomeScene: scene('ZUL_HOME_SCENE'),
  getZulSelectBenefitScene: scene('ZUL_SELECT_BENEFIT_SCENE'),
  getZulDetailsScene: scene('ZUL_BENEFIT_DETAILS_SCENE', byId),
  getZulOnboardingFirstStep: scene('ZUL_ONBOARDING_FIRST_SCENE'),
  getZulOnboardingSecondStep: scene('ZUL_ONBOARDING_SECOND_SCENE'),
  getZulOnboardingThirdStep: scene('ZUL_ONBOARDING_THIRD_SCENE'),
  getZulOnboardingAcceptPushScene: scene('ZUL_ONBOARDING_ACCEPT_PUSH_SCENE'),
  getZulCampaignBenefitsAlertScene: scene('ZUL_BENEFITS_ALERT_SCENE'),
  getZulActivateBenefitScene: scene('ZUL_ACTIVATE_BENEFIT_SCENE', byId),
  getZulUseVoucherNone: scene('ZUL_BENEFIT_USE_VOUCHER_NONE_SCENE', byId),
};
