/** Keeps an errand's place until its feature moves in. */
const vacant = () => {};

export const resetMembershipBasket = () => ({ type: 'membershipBasket/resetMembershipBasket' });
export const adobeCampaignCollectPII = vacant;
export const setupHauntedHouse = vacant;
