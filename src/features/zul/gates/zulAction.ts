import type { TextId } from '@/core/language/textIds';
import type { AppState } from '@/core/store/appState';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { ActionRecommended } from '@/features/account/profile/profileTypes';

export type ZulAction = keyof typeof ActionRecommended;

const isKnown = (action: string | undefined): action is ZulAction =>
  action !== undefined && Object.hasOwn(ActionRecommended, action);

/**
 * What a member without the programme has to do for it. Where the park recommends nothing, the
 * season cards tell.
 */
export function selectZulAction(state: AppState): ZulAction {
  const recommended = mitVeloraSelector.zulRecommendedAction(state)[0]?.action;
  if (isKnown(recommended)) return recommended;
  const hasCard = mitVeloraSelector.passes(state)?.some(({ isValid }) => isValid);
  return hasCard ? 'AddSubscriptionToCard_Zul' : 'BuyNewSubscriptionCard_Zul';
}

/** The words of the button that leads on; who only has to wait gets none. */
export const buttonTexts = {
  BuyNewSubscriptionCard_Zul: 'BuyNewSubscriptionCard_ZulButton',
  AddSubscriptionToCard_Zul: 'AddSubscriptionToCard_ZulButton',
  CompleteCardInformation: 'CompleteCardInformationButton',
  WaitUntilValid_Zul: undefined,
} satisfies Record<ZulAction, TextId | undefined>;

/** What stands between a member and the programme. */
export const ZulStatusForApp = {
  HasZul: 'HasZul',
  NeedsMembership: 'NeedsMembership',
  NeedsNewsletterPermission: 'NeedsNewsletterPermission',
  NeedsMembershipAction: 'NeedsMembershipAction',
} as const;

export type ZulStatusForApp = keyof typeof ZulStatusForApp;
