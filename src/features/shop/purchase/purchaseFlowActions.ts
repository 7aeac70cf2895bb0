import { PURCHASE_FLOW_CONTEXT, type PurchaseContext } from './purchaseContexts';

/** Begins to buy what the basket of the context holds. */
export const startPurchaseFlowRequest = (
  context: PurchaseContext = PURCHASE_FLOW_CONTEXT.REGULAR,
) => ({ type: 'START_PURCHASE_FLOW_REQUEST' as const, context });

/** The screen that is open has done its part: the next step shows. */
export const continuePurchaseFlowRequest = () => ({
  type: 'CONTINUE_PURCHASE_FLOW_REQUEST' as const,
});
