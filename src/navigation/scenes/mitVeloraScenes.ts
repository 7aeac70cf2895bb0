import type { PermissionData } from '@/features/account/permissions/assemblePermissionsData';
import type { MitVeloraFlowContext } from '@/features/member/flowContexts';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import type { MembershipSavedCreditCard } from '@/features/seasonCards/payment/assembleSavedCards';

import { byVisualId, scene } from './sceneFactory';

type Attribute = 'Name' | 'Email' | 'Phone' | 'Birthday' | 'Address' | 'Password';

const editorKey = <Name extends Attribute>(attribute: Name) =>
  `EDIT_PROFILE_${attribute.toUpperCase() as Uppercase<Name>}_SCENE` as const;

/** The screen that edits one detail of the user's own profile. */
const createEditProfileAttributeScene = (attribute: Attribute) =>
  scene(editorKey(attribute), () => ({ isEditContact: false }));

/** The account area: login and sign-up, profile, consents, payment cards, card upgrades. */
export const mitVeloraScenes = {
  getLoginMethodScene: scene('LOGIN_METHOD_SCENE'),
  getLoginScene: scene('LOGIN_SCENE'),
  getForgotPasswordScene: scene('FORGOT_PASSWORD_SCENE'),
  getResetPasswordScene: scene('RESET_PASSWORD_SCENE'),
  getCreateAccountScene: scene('CREATE_ACCOUNT_SCENE'),
  getTermsScene: scene('TERMS_SCENE', (isLogin: boolean) => ({ isLogin })),
  getNewsletterTermsScene: scene('NEWSLETTER_TERMS_SCENE'),
  getEmailSentScene: scene('EMAIL_SENT_SCENE', (firstName: string, email: string) => ({
    firstName,
    email,
  })),
  getIntroAskMitVeloraScene: scene(
    'INTRO_ASK_MIT_VELORA_SCENE',
    (context?: MitVeloraFlowContext) => ({ context }),
  ),
  getUpdatePersonalDataScene: scene('UPDATE_PERSONAL_DATA_SCENE'),

  getEditProfileScene: scene('EDIT_PROFILE_SCENE'),
  getEditProfileNameScene: createEditProfileAttributeScene('Name'),
  getEditProfileEmailScene: createEditProfileAttributeScene('Email'),
  getEditProfilePhoneScene: createEditProfileAttributeScene('Phone'),
  getEditProfileBirthdayScene: createEditProfileAttributeScene('Birthday'),
  getEditProfileAddressScene: createEditProfileAttributeScene('Address'),
  getEditProfilePasswordScene: createEditProfileAttributeScene('Password'),
  getDeleteProfileScene: scene('DELETE_PROFILE_SCENE'),
  getConfirmDeleteProfileScene: scene('CONFIRM_DELETE_PROFILE_SCENE'),
  getDeleteProfileStatusScene: scene('DELETE_PROFILE_STATUS_SCENE'),

  getPermissionScene: scene('PERMISSION_SCENE'),
  getConfirmRemoveOnePermissionScene: scene(
    'CONFIRM_REMOVE_PERMISSION_SCENE',
    (permission: PermissionData) => ({ permission }),
  ),
  getConfirmRemoveAllPermissionsScene: scene('CONFIRM_REMOVE_PERMISSION_SCENE', () => ({
    removeAll: true as const,
  })),
  getNotificationScene: scene('NOTIFICAITON_PERMISSION_SCENE'),

  getSavedCreditCardsScene: scene('SAVED_CREDIT_CARDS_SCENE'),
  getRemoveCreditCardScene: scene(
    'REMOVE_CREDIT_CARD_SCENE',
    (card: MembershipSavedCreditCard) => ({
      card,
    }),
  ),
  getMySubscriptionsScene: scene('MY_SUBSCRIPTIONS_SCENE'),
  getVeloraPassAdministrationScene: scene('VELORA_PASS_ADMINISTRATION_SCENE', byVisualId),
  getCancelVeloraCardScene: scene('CANCEL_VELORA_CARD_SCENE', (veloraCard: CardCarouselItem) => ({
    veloraCard,
  })),

  getTourpassUpgradeScanScene: scene('TOURPASS_UPGRADE_SCAN_SCENE'),
  getTourpassUpgradeScene: scene('TOURPASS_UPGRADE_SCENE', byVisualId),
  getUpgradeVindelCardTourPassInfoScene: scene(
    'UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE',
    byVisualId,
  ),
};
