import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { MembershipNBACardInfo } from '@/features/passes/recommendedActions/recommendedActionConfigs';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import {
  getPassesAsCommonType,
  passesMergePropsFromInfo,
} from '@/features/passes/records/commonPass';
import { passSelector } from '@/features/passes/records/passSlice';

/** Sorts the member's own cards first if both cards have details, then by number, highest first. */
function inHubOrder(one: CardCarouselItem, other: CardCarouselItem): number {
  const mine = Number(other.isMyPass) - Number(one.isMyPass);
  if (mine && one.pass.details && other.pass.details) return mine;
  return Number(other.visualId) - Number(one.visualId) || 0;
}

/** All season cards of the member, in the order of the hub. */
export const allCards = createAppSelector(
  [
    mitVeloraSelector.passes,
    passSelector.registeredPasses,
    mitVeloraSelector.isLoggedIn,
    passSelector.passInfos,
  ],
  (passes, registeredPasses, isLoggedIn, infos): CardCarouselItem[] =>
    passesMergePropsFromInfo(getPassesAsCommonType(passes, registeredPasses, isLoggedIn), infos, [
      'pageTitle',
      'introductionImage',
    ])
      .map((card) => ({ ...card, isPass: true as const }))
      .sort(inHubOrder),
);

const needsHolder = ({ pass }: CardCarouselItem) =>
  Boolean(pass.details?.recommendedActionCardInfo?.includes(MembershipNBACardInfo.SetUser));

const addTile = { isAddPass: true } as const;

/** Cards that have a holder: the member or another person. */
export const myVeloraCardsSelector = createAppSelector([allCards], (cards) =>
  cards.filter((card) => !needsHolder(card)),
);

/** Cards without a holder, followed by the tile that adds a card. */
export const newVeloraCardsSelector = createAppSelector([allCards], (cards) => [
  ...cards.filter(needsHolder).map((card) => ({ ...card, isNewPass: true as const })),
  addTile,
]);

/** The numbers of the cards that have a details page. */
export const myVeloraCardsIdsSelector = createAppSelector([myVeloraCardsSelector], (cards) =>
  cards.map(({ visualId }) => visualId),
);

export const veloraCardByIdSelector = (visualId: string | undefined) => (state: AppState) =>
  allCards(state).find((card) => card.visualId === visualId);
