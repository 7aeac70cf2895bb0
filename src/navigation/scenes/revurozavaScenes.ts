import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';

import { scene } from './sceneFactory';

const chosenCard = (pass: CardCarouselItem) => ({ pass });

/**
 * Season cards: buying one, its details, assigning it to a person, its payment and its upgrades.
 */
export const revurozavaScenes = {
  getBuyVeloraCardScene: scene(
    'BUY_VELORA_CARD_SCENE',
    (shopCategoryId?: string, shopCategoryTitle?: string) => ({
      shopCategoryId,
      shopCategoryTitle,
    }),
  ),
  getMembershipProductDescriptionScene: scene(
    'MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE',
    (productId: string, categoryId?: string) => ({ productId, categoryId }),
  ),
  getBuyVeloraCardSuccessScene: scene(
    'BUY_VELORACARD_SUCCESS_SCENE',
    (purchasedProducts: PurchasedProduct[]) => ({ purchasedProducts }),
  ),
  getVeloraCardDetailsScene: scene('VELORA_CARD_DETAILS_SCENE', (index: number) => ({ index })),

  getAssignCardGateScene: scene('ASSIGN_CARD_GATE_SCENE'),
  getAssignCardToSelfScene: scene('ASSIGN_CARD_TO_SELF_SCENE'),
  getAssignCardAddPhotoScene: scene('ASSIGN_CARD_ADD_PHOTO_SCENE'),
  getAssignCardTakePhotoScene: scene('ASSIGN_CARD_TAKE_PHOTO_SCENE'),
  getAssignCardOtherGate: scene('ASSIGN_CARD_OTHER_GATE'),
  getAssignCardOtherEmail: scene('ASSIGN_CARD_OTHER_EMAIL'),
  getAssignCardOtherNoEmail: scene('ASSIGN_CARD_OTHER_NO_EMAIL'),
  getAssignCardAddBirthdayScene: scene('ASSIGN_CARD_OTHER_NO_EMAIL_BIRTHDAY'),
  getAssignCardSuccessScene: scene(
    'ASSIGN_CARD_SUCCESS_SCENE',
    (title: string, body: string, context: string, visualId: string) => ({
      title,
      body,
      context,
      visualId,
    }),
  ),

  getMembershipAddPaymentScene: scene('MEMBERSHIP_ADD_PAYMENT_SCENE', (item: CardCarouselItem) => ({
    item,
  })),
  getMembershipAddPaymentSuccessScene: scene(
    'MEMBERSHIP_ADD_PAYMENT_SUCCESS_SCENE',
    (changedCard: boolean) => ({ changedCard }),
  ),
  getMembershipUpgradeCardSelectScene: scene('MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE', chosenCard),
  getMembershipUpgradeKVRCardSelectScene: scene(
    'MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE',
    chosenCard,
  ),
};
