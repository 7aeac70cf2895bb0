import { createSlice } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

/** What the loyalty tab has already shown since the app started. */
const slice = createSlice({
  name: 'zulNotifications',
  initialState: { notificationShown: false, onboardingShown: false },
  reducers: {
    setNotificationShown: (state) => void (state.notificationShown = true),
    setZulOnboardingShown: (state) => void (state.onboardingShown = true),
  },
});

export const zulNotificationsReducer = slice.reducer;
export const { setNotificationShown, setZulOnboardingShown } = slice.actions;

export const zulNotificationsSelector = {
  /** The banner about the next level. */
  notificationShown: (state: AppState) => state.zulNotifications.notificationShown,
  onboardingShown: (state: AppState) => state.zulNotifications.onboardingShown,
};
