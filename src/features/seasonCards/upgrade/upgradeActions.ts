type Kinds = { fromCard?: string; toCard?: string };

type Selection = Kinds & {
  VisualId: string;
  UpgradeProductId: string;
  /** The new card has a subscription. */
  kvr?: boolean;
  /** The new card is of the same kind as the old one. */
  upgradeSameTo365?: boolean;
};

const select = (selection: Selection) => ({
  type: 'ADD_TO_UPGRADE_BASKET_ACTION_QUEUE_REQUEST' as const,
  ...selection,
});

export const addToUpgradeBasketAction = (
  VisualId: string,
  UpgradeProductId: string,
  fromCard?: string,
  toCard?: string,
) => select({ VisualId, UpgradeProductId, fromCard, toCard });

export const addToUpgradeKVRBasketAction = (
  VisualId: string,
  UpgradeProductId: string,
  upgradeSameTo365: boolean,
  fromCard?: string,
  toCard?: string,
) => select({ VisualId, UpgradeProductId, kvr: true, upgradeSameTo365, fromCard, toCard });

/** The chosen upgrade is not possible. Nothing listens yet; the request has shown its alert. */
export const upgradeBasketError = () => ({ type: 'UPGRADE_BASKET_ERROR' as const });

type Payment = Kinds & { kvr?: boolean };

const pay = (payment: Payment) => ({ type: 'START_UPRGADE_PAYMENT' as const, ...payment });

export const startUpgradePayment = (fromCard?: string, toCard?: string) =>
  pay({ fromCard, toCard });

export const startKVRUpgradePayment = (fromCard?: string, toCard?: string) =>
  pay({ kvr: true, fromCard, toCard });
