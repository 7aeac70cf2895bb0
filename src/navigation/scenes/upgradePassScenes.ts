import { scene } from './sceneFactory';

/** `kvr` stands for the upgrade to a card with a subscription. Cards are named by their type. */
export const upgradePassScenes = {
  getUpgradePassPopUp: scene('PASS_UPGRADE_POPUP_SCENE', (kvr: boolean = false) => ({ kvr })),
  getUpgradeBasketScene: scene(
    'PASS_UPGRADE_BASKET_SCENE',
    (kvr: boolean, upgradeSameTo365: boolean, fromCard?: string, toCard?: string) => ({
      kvr,
      upgradeSameTo365,
      fromCard,
      toCard,
    }),
  ),
  getUpgradePassSuccessScene: scene(
    'UPGRADE_PURCHASE_SUCCESS_SCENE',
    (kvr: boolean, fromCard?: string, toCard?: string) => ({ kvr, fromCard, toCard }),
  ),
};
