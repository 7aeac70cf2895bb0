import type { TextId } from '@/core/language/textIds';
import { colors } from '@/ui/theme/colors';

/** Offers for the holder of a season card, as numbered by the server. */
export const MembershipNBASale = {
  Undefined: -1,
  NothingToDo: 0,
  UpgradeSubscriptionOffer: 1,
  UpgradeGiftcardOffer: 2,
  AddSubscriptionPayment: 3,
  FixPaymentMethod: 4,
} as const;

/** What the user must add before a card works. */
export const MembershipNBAFunctional = {
  Undefined: -1,
  SetPhoto: 0,
  RenewCreditCard: 1,
  SetBirthDay: 2,
} as const;

/** Notes about the state of a card. */
export const MembershipNBACardInfo = { Undefined: -1, SetUser: 0, WaitUntilValid: 1 } as const;

/** What the app does when the user presses the button of an action. */
export type RecommendedAction =
  | 'SET_USER'
  | 'SET_PHOTO'
  | 'SET_PAYMENT'
  | 'SET_UPGRADE_CARD'
  | 'SET_UPGRADE_KVR_CARD'
  | 'SET_BIRTHDAY';

export type RecommendedActionConfig = {
  severity: 1 | 2 | 3 | 4;
  titleLabelId: TextId;
  backgroundColor: string;
  action?: RecommendedAction;
  /** Field of the card's details that replaces "{placeholder.date}" in the title. */
  dateReplacerField?: 'activeFromDate';
};

/** By the server's number. A number without an entry needs no action. */
type Configs = Partial<Record<number, RecommendedActionConfig>>;

const { gold, badOrange, badRed } = colors.identity;

export const RecommendedActionsConfigSale: Configs = {
  [MembershipNBASale.UpgradeSubscriptionOffer]: {
    severity: 4,
    titleLabelId: 'RecommendedActionUpgradeTitle',
    backgroundColor: gold,
    action: 'SET_UPGRADE_CARD',
  },
  [MembershipNBASale.UpgradeGiftcardOffer]: {
    severity: 4,
    titleLabelId: 'RecommendedActionUpgradeKVRTitle',
    backgroundColor: gold,
    action: 'SET_UPGRADE_KVR_CARD',
  },
  [MembershipNBASale.AddSubscriptionPayment]: {
    severity: 2,
    titleLabelId: 'RecommendedActionAddPaymentTitle',
    backgroundColor: badOrange,
    action: 'SET_PAYMENT',
  },
  [MembershipNBASale.FixPaymentMethod]: {
    severity: 3,
    titleLabelId: 'RecommendedActionFixPaymentTitle',
    backgroundColor: badRed,
    action: 'SET_PAYMENT',
  },
};

export const RecommendedActionsConfigFunctional: Configs = {
  [MembershipNBAFunctional.SetPhoto]: {
    severity: 2,
    titleLabelId: 'RecommendedActionSetPhotoTitle',
    backgroundColor: badOrange,
    action: 'SET_PHOTO',
  },
  [MembershipNBAFunctional.RenewCreditCard]: {
    severity: 3,
    titleLabelId: 'RecommendedActionRenewCardTitle',
    backgroundColor: badRed,
    action: 'SET_PAYMENT',
  },
  [MembershipNBAFunctional.SetBirthDay]: {
    severity: 2,
    titleLabelId: 'VeloraCardBirthday',
    backgroundColor: gold,
    action: 'SET_BIRTHDAY',
  },
};

export const RecommendedActionsConfigCardInfo: Configs = {
  [MembershipNBACardInfo.SetUser]: {
    severity: 3,
    titleLabelId: 'RecommendedActionSetUserTitle',
    backgroundColor: badRed,
    action: 'SET_USER',
  },
  [MembershipNBACardInfo.WaitUntilValid]: {
    severity: 1,
    titleLabelId: 'RecommendedActionWaitUntilValidTitle',
    backgroundColor: gold,
    dateReplacerField: 'activeFromDate',
  },
};
