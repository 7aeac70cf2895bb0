/** The account does not contain a purchase yet. Loads it again until it does. */
export const purchaseIsOnItsWay = () => ({ type: 'PURCHASE_IS_ON_ITS_WAY' as const });
