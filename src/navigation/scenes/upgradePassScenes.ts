import { holdUp, overlay } from './sceneFactory';

/** `kvr` stands for the upgrade to a card with a subscription. Cards are named by their type. */
export const upgradePassScenes = {
  getUpgradePassPopUp: holdUp('PASS_UPGRADE_POPUP_SCENE', (kvr: boolean = false) => ({ kvr })),
  getUpgradeBasketScene: overlay(
    'PASS_UPGRADE_BASKET_SCENE',
    (kvr: boolean, upgradeSameTo365: boolean, fromCard?: string, toCard?: string) => ({
      kvr,
      upgradeSameTo365,
      fromCard,
      toCard,
    }),
  ),
  getUpgradePassSuccessScene: holdUp(
    'UPGRADE_PURCHASE_SUCCESS_SCENE',
    (kvr: boolean, fromCard?: string, toCard?: string) => ({ kvr, fromCard, toCard }),
  ),
};
