import type { TextId } from '@/core/language/textIds';
import type { AppState } from '@/core/store/appState';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { hasVeloraAllPermission } from '@/features/member/profile/profilePredicates';
import { ActionRecommended } from '@/features/member/profile/profileTypes';

export type ZulAction = keyof typeof ActionRecommended | 'AllowNews_Zul';

const isKnown = (action: string | undefined): action is keyof typeof ActionRecommended =>
  action !== undefined && Object.hasOwn(ActionRecommended, action);

/**
 * The next step for a user who is not in the programme. Without a recommendation from the server it
 * depends on whether the user has a valid season card, and whether it is a subscription.
 */
export function selectZulAction(state: AppState): ZulAction {
  const mayWrite = hasVeloraAllPermission(mitVeloraSelector.profile(state));
  const recommended = mitVeloraSelector.zulRecommendedAction(state)[0]?.action;
  // Waiting is not enough for a member who has refused news.
  if (recommended === 'WaitUntilValid_Zul' && !mayWrite) return 'AllowNews_Zul';
  if (isKnown(recommended)) return recommended;
  const cards = mitVeloraSelector.passes(state)?.filter(({ isValid }) => isValid) ?? [];
  if (!cards.length) return 'BuyNewSubscriptionCard_Zul';
  const isSubscriber = cards.some(({ details }) => details.userIsSubscriber);
  return isSubscriber && !mayWrite ? 'AllowNews_Zul' : 'AddSubscriptionToCard_Zul';
}

/** Button text for each action. No button if the user only has to wait. */
export const buttonTexts = {
  BuyNewSubscriptionCard_Zul: 'BuyNewSubscriptionCard_ZulButton',
  AddSubscriptionToCard_Zul: 'AddSubscriptionToCard_ZulButton',
  CompleteCardInformation: 'CompleteCardInformationButton',
  WaitUntilValid_Zul: undefined,
  AllowNews_Zul: 'AllowNews_ZulButton',
} satisfies Record<ZulAction, TextId | undefined>;

/** What a user still needs to join the programme. */
export const ZulStatusForApp = {
  HasZul: 'HasZul',
  NeedsMembership: 'NeedsMembership',
  NeedsNewsletterPermission: 'NeedsNewsletterPermission',
  NeedsMembershipAction: 'NeedsMembershipAction',
} as const;

export type ZulStatusForApp = keyof typeof ZulStatusForApp;
