import {
  PURCHASE_FLOW_CONTEXT,
  type PurchaseContext,
} from '@/features/shop/purchase/purchaseContexts';

/** Starts the purchase of the basket that belongs to the context. */
export const startPurchaseFlowRequest = (
  context: PurchaseContext = PURCHASE_FLOW_CONTEXT.REGULAR,
) => ({ type: 'START_PURCHASE_FLOW_REQUEST' as const, context });

/** Opens the step after the summary. */
export const continuePurchaseFlowRequest = () => ({
  type: 'CONTINUE_PURCHASE_FLOW_REQUEST' as const,
});
