import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ErrorModalKind } from '@/core/alerts/errorModals';
import { getDeviceHeight } from '@/core/config/buildConfig';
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

type Overlay = { show: boolean; fade: boolean };

const hidden = { show: false };

const initialState = {
  console: hidden,
  LOAD_FINISHED: false,
  app: hidden,
  standInNavigation: hidden,
  autoEvents: hidden,
  killSwitch: hidden,
  updater: hidden,
  overlayApp: { show: false, fade: true } as Overlay,
  overlayStandIn: { show: false, fade: true } as Overlay,
  alert: hidden,
  swipeAlert: hidden,
  loading: { show: true, initialLoadCompleted: false, loadingAnimationFinished: false },
  appContentReady: false,
  availableHeight: 0,
  overlayNavigation: hidden,
  holdup: hidden,
  navigationReady: false,
  errorModal: hidden as ErrorModalRecord,
  webviewholdup: hidden,
  androidKillSwitch: hidden,
};

/** Which overlays are open, and the flags that the app waits for before it first appears. */
const slice = createSlice({
  name: 'main',
  initialState,
  reducers: {
    setAppContentReady: (state, { payload }: PayloadAction<boolean>) => {
      state.appContentReady = payload;
    },
    showConsole: (state) => void (state.console.show = true),
    hideConsole: (state) => void (state.console.show = false),
    showApp: (state) => void (state.app.show = true),
    hideApp: (state) => void (state.app.show = false),
    showUpdater: (state) => void (state.updater.show = true),
    hideUpdater: (state) => void (state.updater.show = false),
    setOverlayForApp: (state, { payload }: PayloadAction<Overlay>) => {
      state.overlayApp = { show: payload.show, fade: payload.fade };
    },
    setOverlayForStandIn: (state, { payload }: PayloadAction<Overlay>) => {
      state.overlayStandIn = { show: payload.show, fade: payload.fade };
    },
    setFadeOverlay: (state, { payload }: PayloadAction<boolean>) => {
      state.overlayApp.fade = payload;
    },
    showStandInNavigation: (state) => void (state.standInNavigation.show = true),
    hideStandInNavigation: (state) => void (state.standInNavigation.show = false),
    showAlert: (state) => void (state.alert.show = true),
    hideAlert: (state) => void (state.alert.show = false),
    showSwipeAlert: (state) => void (state.swipeAlert.show = true),
    hideSwipeAlert: (state) => void (state.swipeAlert.show = false),
    showLoading: (state) => void (state.loading.show = true),
    hideLoading: (state) => void (state.loading.show = false),
    setInitialLoadCompleted: (state) => void (state.loading.initialLoadCompleted = true),
    setAvailableHeight: (state, { payload }: PayloadAction<number>) => {
      state.availableHeight = payload;
    },
    showOverlayNavigation: (state) => void (state.overlayNavigation.show = true),
    hideOverlayNavigation: (state) => void (state.overlayNavigation.show = false),
    showHoldup: (state) => void (state.holdup.show = true),
    hideHoldup: (state) => void (state.holdup.show = false),
    showWebviewHoldup: (state) => void (state.webviewholdup.show = true),
    hideWebviewHoldup: (state) => void (state.webviewholdup.show = false),
    setLoadingAnimationFinished: (state) => void (state.loading.loadingAnimationFinished = true),
    finishedReloading: (state) => void (state.LOAD_FINISHED = true),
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
  showConsole,
  hideConsole,
  showApp,
  hideApp,
  showUpdater,
  hideUpdater,
  setOverlayForApp,
  setOverlayForStandIn,
  setFadeOverlay,
  showStandInNavigation,
  hideStandInNavigation,
  showAlert,
  hideAlert,
  showSwipeAlert,
  hideSwipeAlert,
  showLoading,
  hideLoading,
  setInitialLoadCompleted,
  setAvailableHeight,
  showOverlayNavigation,
  hideOverlayNavigation,
  showHoldup,
  hideHoldup,
  showWebviewHoldup,
  hideWebviewHoldup,
  setLoadingAnimationFinished,
  finishedReloading,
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
  fadeOverlayApp: (state: AppState) => main(state).overlayApp.fade,
  fadeOverlayStandIn: (state: AppState) => main(state).overlayStandIn.fade,
  showOverlayApp: (state: AppState) => main(state).overlayApp.show,
  showOverlayStandIn: (state: AppState) => main(state).overlayStandIn.show,
  showStandInNavigation: (state: AppState) => main(state).standInNavigation.show,
  showAutoEvents: (state: AppState) => main(state).autoEvents.show,
  showKillSwitch: (state: AppState) => main(state).killSwitch.show,
  showAndroidKillSwitch: (state: AppState) => main(state).androidKillSwitch.show,
  showConsole: (state: AppState) => main(state).console.show,
  showAlert: (state: AppState) => main(state).alert.show,
  showSwipeAlert: (state: AppState) => main(state).swipeAlert.show,
  showUpdater: (state: AppState) => main(state).updater.show,
  getAvailableHeight: (state: AppState) => main(state).availableHeight || getDeviceHeight(),
  showOverlayNavigation: (state: AppState) => main(state).overlayNavigation.show,
  showHoldup: (state: AppState) => main(state).holdup.show,
  showWebviewHoldup: (state: AppState) => main(state).webviewholdup.show,
  loadedFinished: (state: AppState) => main(state).LOAD_FINISHED,
  navigationReady: (state: AppState) => main(state).navigationReady,
  showErrorModal: (state: AppState) => main(state).errorModal,
};
