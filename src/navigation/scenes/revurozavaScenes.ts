import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import type { PurchasedProduct } from '@/features/shop/purchase/assemblePurchasedProducts';

import { holdUp, overlay } from './sceneFactory';

const chosenCard = (pass: CardCarouselItem) => ({ pass });

/**
 * Season cards: buying one, its details, assigning it to a person, its payment and its upgrades.
 */
export const revurozavaScenes = {
  getBuyVeloraCardScene: overlay(
    'BUY_VELORA_CARD_SCENE',
    (shopCategoryId?: string, shopCategoryTitle?: string) => ({
      shopCategoryId,
      shopCategoryTitle,
    }),
  ),
  getMembershipProductDescriptionScene: overlay(
    'MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE',
    (productId: string, categoryId?: string) => ({ productId, categoryId }),
  ),
  getBuyVeloraCardSuccessScene: overlay(
    'BUY_VELORACARD_SUCCESS_SCENE',
    (purchasedProducts: PurchasedProduct[]) => ({ purchasedProducts }),
  ),
  getVeloraCardDetailsScene: overlay('VELORA_CARD_DETAILS_SCENE', (index: number) => ({ index })),

  getAssignCardGateScene: overlay('ASSIGN_CARD_GATE_SCENE'),
  getAssignCardToSelfScene: overlay('ASSIGN_CARD_TO_SELF_SCENE'),
  getAssignCardAddPhotoScene: overlay('ASSIGN_CARD_ADD_PHOTO_SCENE'),
  getAssignCardTakePhotoScene: holdUp('ASSIGN_CARD_TAKE_PHOTO_SCENE'),
  getAssignCardOtherGate: overlay('ASSIGN_CARD_OTHER_GATE'),
  getAssignCardOtherEmail: overlay('ASSIGN_CARD_OTHER_EMAIL'),
  getAssignCardOtherNoEmail: overlay('ASSIGN_CARD_OTHER_NO_EMAIL'),
  getAssignCardAddBirthdayScene: overlay('ASSIGN_CARD_OTHER_NO_EMAIL_BIRTHDAY'),
  getAssignCardSuccessScene: holdUp(
    'ASSIGN_CARD_SUCCESS_SCENE',
    (title: string, body: string, context: string, visualId: string) => ({
      title,
      body,
      context,
      visualId,
    }),
  ),

  getMembershipAddPaymentScene: overlay(
    'MEMBERSHIP_ADD_PAYMENT_SCENE',
    (item: CardCarouselItem) => ({
      item,
    }),
  ),
  getMembershipAddPaymentSuccessScene: holdUp(
    'MEMBERSHIP_ADD_PAYMENT_SUCCESS_SCENE',
    (changedCard: boolean) => ({ changedCard }),
  ),
  getMembershipUpgradeCardSelectScene: overlay('MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE', chosenCard),
  getMembershipUpgradeKVRCardSelectScene: overlay(
    'MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE',
    chosenCard,
  ),
};
