import type { MitVeloraFlowContext } from '@/features/account/flow/flowContexts';
import type { PermissionData } from '@/features/account/permissions/assemblePermissionsData';
import type { MembershipSavedCreditCard } from '@/features/membership/payment/assembleSavedCards';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';

import { appScene, byVisualId, holdUp, overlay, scene, withId } from './sceneFactory';

type Attribute = 'Name' | 'Email' | 'Phone' | 'Birthday' | 'Address' | 'Password';

const editorKey = <Name extends Attribute>(attribute: Name) =>
  `EDIT_PROFILE_${attribute.toUpperCase() as Uppercase<Name>}_SCENE` as const;

/** The screen that edits one detail of the user's own profile. */
const createEditProfileAttributeScene = (attribute: Attribute) =>
  overlay(editorKey(attribute), () => ({ isEditContact: false }));

/** The same screens for another contact of the account. */
const createEditContactScene = (attribute: Exclude<Attribute, 'Password'>) =>
  appScene(editorKey(attribute), (contactId: string) => ({ isEditContact: true, contactId }), {
    titleId: `MitVeloraEditProfile${attribute}NavTitle`,
  });

/** The account area: login and sign-up, profile, consents, payment cards, card upgrades. */
export const mitVeloraScenes = {
  getLoginMethodScene: holdUp('LOGIN_METHOD_SCENE'),
  getLoginScene: holdUp('LOGIN_SCENE'),
  getForgotPasswordScene: overlay('FORGOT_PASSWORD_SCENE'),
  getResetPasswordScene: overlay('RESET_PASSWORD_SCENE'),
  getCreateAccountScene: holdUp('CREATE_ACCOUNT_SCENE'),
  getTermsScene: holdUp('TERMS_SCENE', (isLogin: boolean) => ({ isLogin })),
  getNewsletterTermsScene: holdUp('NEWSLETTER_TERMS_SCENE'),
  getEmailSentScene: holdUp('EMAIL_SENT_SCENE', (firstName: string, email: string) => ({
    firstName,
    email,
  })),
  getIntroAskMitVeloraScene: holdUp(
    'INTRO_ASK_MIT_VELORA_SCENE',
    (context?: MitVeloraFlowContext) => ({ context }),
  ),
  getUpdatePersonalDataScene: holdUp('UPDATE_PERSONAL_DATA_SCENE'),

  getEditProfileScene: overlay('EDIT_PROFILE_SCENE'),
  getEditProfileNameScene: createEditProfileAttributeScene('Name'),
  getEditProfileEmailScene: createEditProfileAttributeScene('Email'),
  getEditProfilePhoneScene: createEditProfileAttributeScene('Phone'),
  getEditProfileBirthdayScene: createEditProfileAttributeScene('Birthday'),
  getEditProfileAddressScene: createEditProfileAttributeScene('Address'),
  getEditProfilePasswordScene: createEditProfileAttributeScene('Password'),
  getDeleteProfileScene: overlay('DELETE_PROFILE_SCENE'),
  getConfirmDeleteProfileScene: overlay('CONFIRM_DELETE_PROFILE_SCENE'),
  getDeleteProfileStatusScene: overlay('DELETE_PROFILE_STATUS_SCENE'),

  getPermissionScene: overlay('PERMISSION_SCENE'),
  getConfirmRemoveOnePermissionScene: holdUp(
    'CONFIRM_REMOVE_PERMISSION_SCENE',
    (permission: PermissionData) => ({ permission }),
  ),
  getConfirmRemoveAllPermissionsScene: holdUp('CONFIRM_REMOVE_PERMISSION_SCENE', () => ({
    removeAll: true as const,
  })),
  getNotificationScene: holdUp('NOTIFICAITON_PERMISSION_SCENE'),

  getSavedCreditCardsScene: overlay('SAVED_CREDIT_CARDS_SCENE'),
  getRemoveCreditCardScene: holdUp(
    'REMOVE_CREDIT_CARD_SCENE',
    (card: MembershipSavedCreditCard) => ({
      card,
    }),
  ),
  getMySubscriptionsScene: overlay('MY_SUBSCRIPTIONS_SCENE'),
  getVeloraPassAdministrationScene: overlay('VELORA_PASS_ADMINISTRATION_SCENE', byVisualId),
  getCancelVeloraCardScene: overlay('CANCEL_VELORA_CARD_SCENE', (veloraCard: CardCarouselItem) => ({
    veloraCard,
  })),

  getTourpassUpgradeScanScene: scene('TOURPASS_UPGRADE_SCAN_SCENE'),
  getTourpassUpgradeScene: scene('TOURPASS_UPGRADE_SCENE', byVisualId),
  getUpgradeVindelCardTourPassInfoScene: scene(
    'UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE',
    byVisualId,
  ),

  // No screens in this app, but their names are still used as keys
  getChoosePrimaryContactScene: holdUp('CHOOSE_PRIMARY_CONTACT_SCENE'),
  getChoosePrimaryPassScene: holdUp('CHOOSE_PRIMARY_PASS_SCENE'),
  getInterestsScene: overlay('INTERESTS_SCENE'),
  getProfileScene: withId(appScene('PROFILE_SCENE', null, { titleId: 'MitVeloraProfileNavTitle' })),
  getOrderHistoryScene: appScene('ORDER_HISTORY_SCENE', null, { titleId: 'OrderHistory' }),
  getOrderDetailsScene: withId(appScene('ORDER_DETAILS_SCENE', null, { titleId: 'OrderDetails' })),
  getPassEditContactScene: withId(
    appScene('PASS_EDIT_CONTACT_SCENE', null, { titleId: 'PassEditContactHeaderTitle' }),
  ),

  getEditContactNameScene: createEditContactScene('Name'),
  getEditContactEmailScene: createEditContactScene('Email'),
  getEditContactPhoneScene: createEditContactScene('Phone'),
  getEditContactBirthdayScene: createEditContactScene('Birthday'),
  getEditContactAddressScene: createEditContactScene('Address'),
};
