// The buyer's answers before the payment. Each answer opens the next step.

export const addPurchaseFirstNameRequest = (values: { FirstName?: string }) => ({
  type: 'ADD_PURCHASE_FIRST_NAME_REQUEST' as const,
  values,
});

export const addPurchaseLastNameRequest = (values: { LastName?: string }) => ({
  type: 'ADD_PURCHASE_LAST_NAME_REQUEST' as const,
  values,
});

export const setPermissionInPurchaseFlowRequest = (gotPermission: boolean) => ({
  type: 'SET_PERMISSION_IN_PURCHASE_FLOW_REQUEST' as const,
  gotPermission,
});
