import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { Language } from './languages';

/** The app settings from the server, the current language and the size of the shop's basket bar. */
export type AppSettings = {
  allowMobilePay?: boolean;
  allowMobilePaySubscription?: boolean;
  appleSigninEnabled?: boolean;
  zulEnabledLanguages?: string;
  zulLink?: string;
  showStalls?: boolean;
  RevurozavaLink?: string;
  homeSceneBackgroundImage?: string;
  appSettingsRefreshMinutes?: number;
  defaultFoodSceneTab?: string;
  productMaxBuyCountFallback?: number;
  monthlySubscriptionFarewellOfferEnabled?: boolean;
  monthlySubscriptionFarewellOfferKinds?: string[];
  easyTableBookingApiToken?: string;
  bigBasket?: boolean;
};

export const defaultSettings: AppSettings = {
  allowMobilePay: false,
  allowMobilePaySubscription: false,
  appleSigninEnabled: false,
  zulEnabledLanguages: 'da,',
  zulLink: '',
  showStalls: false,
  RevurozavaLink: '',
  homeSceneBackgroundImage: '',
  appSettingsRefreshMinutes: 15,
  defaultFoodSceneTab: 'all',
  productMaxBuyCountFallback: 30,
  monthlySubscriptionFarewellOfferEnabled: false,
  monthlySubscriptionFarewellOfferKinds: [],
  easyTableBookingApiToken: '',
  bigBasket: false,
};

type SettingsState = AppSettings & { currentLanguage: Language };

const slice = createSlice({
  name: 'settings',
  initialState: { ...defaultSettings, bigBasket: true, currentLanguage: 'da' } as SettingsState,
  reducers: {
    setAppSettings: (state, { payload }: PayloadAction<AppSettings>) => ({
      ...payload,
      currentLanguage: state.currentLanguage,
    }),
    setAppLanguage: (state, { payload }: PayloadAction<Language>) => {
      state.currentLanguage = payload;
    },
    setBigBasket: (state, { payload }: PayloadAction<boolean>) => {
      state.bigBasket = payload;
    },
  },
});

export const settingsReducer = slice.reducer;
export const { setAppSettings, setAppLanguage, setBigBasket } = slice.actions;

const settings = (state: AppState) => state.settings;

export const settingsSelector = {
  getAllowMobilePay: (state: AppState) => settings(state).allowMobilePay,
  getAllowMobilePaySubscription: (state: AppState) => settings(state).allowMobilePaySubscription,
  getAppleSigninEnabled: (state: AppState) => settings(state).appleSigninEnabled,
  zulEnabledForLanguage: (state: AppState) =>
    settings(state).zulEnabledLanguages?.includes(settings(state).currentLanguage) ?? false,
  getShowStalls: (state: AppState) => settings(state).showStalls,
  getHomeSceneBackgroundImage: (state: AppState) => settings(state).homeSceneBackgroundImage,
  getRefreshMinutes: (state: AppState) => settings(state).appSettingsRefreshMinutes || 15,
  getAppLanguage: (state: AppState) => settings(state).currentLanguage,
  getBigBasket: (state: AppState) => settings(state).bigBasket,
  /** 0 means that the park has set no limit. */
  getProductMaxBuyCountFallback: (state: AppState) =>
    settings(state).productMaxBuyCountFallback || 30,
  getZBNOfferEnabled: (state: AppState) => settings(state).monthlySubscriptionFarewellOfferEnabled,
  getZBNOfferKinds: (state: AppState) => settings(state).monthlySubscriptionFarewellOfferKinds,
  getEasyTableBookingApiToken: (state: AppState) => settings(state).easyTableBookingApiToken,
};
