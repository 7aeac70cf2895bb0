import type { AppState } from '../core/app/rootReducer';

/** Keeps an errand's place until the feature that does it moves in. */
const vacant = () => {};

/** Moves the season cards that this phone knows into the account that has just logged in. */
export const mergePassesWithProfile = vacant;
/** Takes the buyer's name and address from the account, and goes on with the purchase. */
export const onMitVeloraPurchaseFlowSuccess = vacant;
/** The card that somebody has sent to whoever logs in. */
export const receiveCardToken = (_state: AppState): string => '';
