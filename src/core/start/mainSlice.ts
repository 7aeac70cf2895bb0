import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ErrorModalKind } from '@/core/alerts/errorModals';
import { dormantFlagReducers, dormantFlags } from '@/core/dormant/mainFlags';
import type { AppState } from '@/core/store/appState';

import { LOAD_FINISHED } from './loadingActions';

export type ErrorModalButton = { text: string; onPress?: () => void };

/** The alert on top of the app. There is only one at a time. */
type ErrorModalRecord = {
  show: boolean;
  title?: string;
  text?: string;
  buttons?: ErrorModalButton[];
  errorModalToShow?: ErrorModalKind;
};

const hidden = { show: false };

const initialState = {
  ...dormantFlags,
  LOAD_FINISHED: false,
  app: hidden,
  killSwitch: hidden,
  loading: { show: true, initialLoadCompleted: false, loadingAnimationFinished: false },
  appContentReady: false,
  navigationReady: false,
  errorModal: hidden as ErrorModalRecord,
  androidKillSwitch: hidden,
};

/** What covers the app, and the flags that the app waits for before it first appears. */
const slice = createSlice({
  name: 'main',
  initialState,
  reducers: {
    ...dormantFlagReducers,
    setAppContentReady: (state, { payload }: PayloadAction<boolean>) => {
      state.appContentReady = payload;
    },
    showApp: (state) => void (state.app.show = true),
    hideApp: (state) => void (state.app.show = false),
    showLoading: (state) => void (state.loading.show = true),
    hideLoading: (state) => void (state.loading.show = false),
    setInitialLoadCompleted: (state) => void (state.loading.initialLoadCompleted = true),
    setLoadingAnimationFinished: (state) => void (state.loading.loadingAnimationFinished = true),
    setNavigationReady: (state) => void (state.navigationReady = true),
    showErrorModal: (state, { payload }: PayloadAction<ErrorModalRecord>) => {
      state.errorModal = payload;
    },
    hideErrorModal: (state) => void (state.errorModal.show = false),
    setShowAndroidKillSwitch: (state, { payload }: PayloadAction<boolean>) => {
      state.androidKillSwitch.show = payload;
    },
    setShowKillSwitch: (state, { payload }: PayloadAction<boolean>) => {
      state.killSwitch.show = payload;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(LOAD_FINISHED, (state) => void (state.LOAD_FINISHED = true));
  },
});

export const mainReducer = slice.reducer;
export const {
  setAppContentReady,
  hideConsole,
  showApp,
  hideApp,
  showLoading,
  hideLoading,
  setInitialLoadCompleted,
  setLoadingAnimationFinished,
  setNavigationReady,
  showErrorModal,
  hideErrorModal,
  setShowAndroidKillSwitch,
  setShowKillSwitch,
} = slice.actions;

const main = (state: AppState) => state.main;

export const mainSelector = {
  appContentReady: (state: AppState) => main(state).appContentReady,
  showApp: (state: AppState) => main(state).app.show,
  showLoading: (state: AppState) => main(state).loading.show,
  initialLoadingCompleted: (state: AppState) => main(state).loading.initialLoadCompleted,
  loadingAnimationFinished: (state: AppState) => main(state).loading.loadingAnimationFinished,
  showKillSwitch: (state: AppState) => main(state).killSwitch.show,
  showAndroidKillSwitch: (state: AppState) => main(state).androidKillSwitch.show,
  loadedFinished: (state: AppState) => main(state).LOAD_FINISHED,
  navigationReady: (state: AppState) => main(state).navigationReady,
  showErrorModal: (state: AppState) => main(state).errorModal,
};
