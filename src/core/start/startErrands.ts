import type { Dispatch } from '@reduxjs/toolkit';

import type { AppState } from '../app/rootReducer';

/** Keeps an errand's place until its feature moves in. */
const vacant = () => {};

export const resetMembershipBasket = () => ({ type: 'membershipBasket/resetMembershipBasket' });
export const adobeCampaignCollectPII = vacant;
export const setupHauntedHouse = vacant;

export const useTrackingConsent = vacant;
export const initAdobeNotification = vacant;
export const setupNotificationListeners = (_getState: () => AppState, _dispatch: Dispatch) => {};
export const desetupNotificationListeners = vacant;
