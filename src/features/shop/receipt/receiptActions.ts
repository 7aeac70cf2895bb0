/** Loads the account again until it contains what the member has just bought. */
export const purchaseIsOnItsWay = () => ({ type: 'PURCHASE_IS_ON_ITS_WAY' as const });
