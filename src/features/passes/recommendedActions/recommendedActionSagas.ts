import { put } from 'typed-redux-saga';

import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { ProfilePass } from '@/features/member/profile/assembleProfile';
import { assignCardStartFlowRequest } from '@/features/passes/assignCard/assignCardActions';
import {
  setAssignCardContext,
  setAssignCardNoEmailBirthday,
  setAssignCardPassConfig,
  type AssignCardPassConfig,
} from '@/features/passes/assignCard/assignCardSlice';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { toPrice } from '@/server/records/readers';

import type { startRecommendedActionRequest } from './recommendedActionActions';
import type { RecommendedAction } from './recommendedActionConfigs';

type Card = CardCarouselItem | ProfilePass;

const isItem = (card: Card): card is CardCarouselItem => 'pass' in card;

/** The card data needed to add a holder, a photo or a birthday. */
function toConfig<Action extends AssignCardPassConfig['recommendedAction']>(
  card: Card,
  recommendedAction: Action,
) {
  const picture = (isItem(card) ? card.pass : card).details?.productPromoImage;
  const imageUrl = picture || (isItem(card) && card.introductionImage) || '';
  return { visualId: card.visualId, imageUrl, recommendedAction };
}

/** Payments and upgrades need the full card item. */
function asItem(card: Card): CardCarouselItem {
  if (!isItem(card)) throw new Error('Something went wrong: this needs the whole card');
  return card;
}

type Start = (card: Card, titleId: TextId | '') => Generator;

const upgrade = (
  getScene:
    | typeof revurozavaScenes.getMembershipUpgradeCardSelectScene
    | typeof revurozavaScenes.getMembershipUpgradeKVRCardSelectScene,
): Start =>
  function* (card, titleId) {
    const item = asItem(card);
    const getText = yield* appSelect(textSelector.getText);
    trackingServices.trackUpgradeRecommendedAction(
      getText(titleId),
      item.pass.details?.recommendedActionSale,
    );
    yield* put(appLinkRequest(getScene(item)));
  };

const startAction: Record<RecommendedAction, Start> = {
  *SET_USER(card) {
    yield* put(assignCardStartFlowRequest(toConfig(card, 'SET_USER')));
  },
  *SET_PHOTO(card) {
    yield* put(setAssignCardContext(null));
    yield* put(setAssignCardPassConfig(toConfig(card, 'SET_PHOTO')));
    yield* put(appLinkRequest(revurozavaScenes.getAssignCardAddPhotoScene()));
  },
  *SET_BIRTHDAY(card) {
    yield* put(setAssignCardContext(null));
    yield* put(setAssignCardNoEmailBirthday(null));
    yield* put(setAssignCardPassConfig(toConfig(card, 'SET_BIRTHDAY')));
    yield* put(appLinkRequest(revurozavaScenes.getAssignCardAddBirthdayScene()));
  },
  *SET_PAYMENT(card) {
    const item = asItem(card);
    if (!toPrice(item.pass.priceDetails?.price)) {
      throw new Error('Something went wrong when starting to set payment');
    }
    yield* put(appLinkRequest(revurozavaScenes.getMembershipAddPaymentScene(item)));
  },
  SET_UPGRADE_CARD: upgrade(revurozavaScenes.getMembershipUpgradeCardSelectScene),
  SET_UPGRADE_KVR_CARD: upgrade(revurozavaScenes.getMembershipUpgradeKVRCardSelectScene),
};

function* startRecommendedAction({
  pass,
  recommendedAction,
}: ReturnType<typeof startRecommendedActionRequest>) {
  const { action, titleLabelId } = recommendedAction;
  if (action) yield* startAction[action](pass, titleLabelId);
}

export const recommendedActionSagas: SagaGroup = () => [
  takeLatest(
    'START_RECOMMENDED_ACTION',
    showSpinnerAndErrors(startRecommendedAction, 'Failed to start Recommended Action flow'),
  ),
];
