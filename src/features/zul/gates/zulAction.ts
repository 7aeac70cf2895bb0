import type { TextId } from '@/core/language/textIds';
import type { AppState } from '@/core/store/appState';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { ActionRecommended } from '@/features/member/profile/profileTypes';

export type ZulAction = keyof typeof ActionRecommended;

const isKnown = (action: string | undefined): action is ZulAction =>
  action !== undefined && Object.hasOwn(ActionRecommended, action);

/**
 * The next step for a user who is not in the programme. Without a recommendation from the server it
 * depends on whether the user has a valid season card.
 */
export function selectZulAction(state: AppState): ZulAction {
  const recommended = mitVeloraSelector.zulRecommendedAction(state)[0]?.action;
  if (isKnown(recommended)) return recommended;
  const hasCard = mitVeloraSelector.passes(state)?.some(({ isValid }) => isValid);
  return hasCard ? 'AddSubscriptionToCard_Zul' : 'BuyNewSubscriptionCard_Zul';
}

/** Button text for each action. No button if the user only has to wait. */
export const buttonTexts = {
  BuyNewSubscriptionCard_Zul: 'BuyNewSubscriptionCard_ZulButton',
  AddSubscriptionToCard_Zul: 'AddSubscriptionToCard_ZulButton',
  CompleteCardInformation: 'CompleteCardInformationButton',
  WaitUntilValid_Zul: undefined,
} satisfies Record<ZulAction, TextId | undefined>;

/** What a user still needs to join the programme. */
export const ZulStatusForApp = {
  HasZul: 'HasZul',
  NeedsMembership: 'NeedsMembership',
  NeedsNewsletterPermission: 'NeedsNewsletterPermission',
  NeedsMembershipAction: 'NeedsMembershipAction',
} as const;

export type ZulStatusForApp = keyof typeof ZulStatusForApp;
