import type { PayloadAction } from '@reduxjs/toolkit';

import { getDeviceHeight } from '@/core/config/buildConfig';
import type { AppState } from '@/core/store/appState';

type Overlay = { show: boolean; fade: boolean };

const hidden = { show: false };
const faded: Overlay = { show: false, fade: true };

/**
 * Flags of the slice `main` that nothing sets: whether the developers' console is open, and which
 * layers cover the screen.
 */
export const dormantFlags = {
  console: hidden,
  standInNavigation: hidden,
  autoEvents: hidden,
  updater: hidden,
  overlayApp: faded,
  overlayStandIn: faded,
  alert: hidden,
  swipeAlert: hidden,
  overlayNavigation: hidden,
  holdup: hidden,
  webviewholdup: hidden,
  availableHeight: 0,
};

type State = typeof dormantFlags;

/** `mainSlice` turns these into actions. Export from there what you need. */
export const dormantFlagReducers = {
  showConsole: (state: State) => void (state.console.show = true),
  hideConsole: (state: State) => void (state.console.show = false),
  finishedReloading: (state: { LOAD_FINISHED: boolean }) => void (state.LOAD_FINISHED = true),
  showUpdater: (state: State) => void (state.updater.show = true),
  hideUpdater: (state: State) => void (state.updater.show = false),
  setOverlayForApp: (state: State, { payload }: PayloadAction<Overlay>) => {
    state.overlayApp = { show: payload.show, fade: payload.fade };
  },
  setOverlayForStandIn: (state: State, { payload }: PayloadAction<Overlay>) => {
    state.overlayStandIn = { show: payload.show, fade: payload.fade };
  },
  setFadeOverlay: (state: State, { payload }: PayloadAction<boolean>) => {
    state.overlayApp.fade = payload;
  },
  showStandInNavigation: (state: State) => void (state.standInNavigation.show = true),
  hideStandInNavigation: (state: State) => void (state.standInNavigation.show = false),
  showAlert: (state: State) => void (state.alert.show = true),
  hideAlert: (state: State) => void (state.alert.show = false),
  showSwipeAlert: (state: State) => void (state.swipeAlert.show = true),
  hideSwipeAlert: (state: State) => void (state.swipeAlert.show = false),
  setAvailableHeight: (state: State, { payload }: PayloadAction<number>) => {
    state.availableHeight = payload;
  },
  showOverlayNavigation: (state: State) => void (state.overlayNavigation.show = true),
  hideOverlayNavigation: (state: State) => void (state.overlayNavigation.show = false),
  showHoldup: (state: State) => void (state.holdup.show = true),
  hideHoldup: (state: State) => void (state.holdup.show = false),
  showWebviewHoldup: (state: State) => void (state.webviewholdup.show = true),
  hideWebviewHoldup: (state: State) => void (state.webviewholdup.show = false),
};

export const dormantFlagSelectors = {
  showConsole: ({ main }: AppState) => main.console.show,
  fadeOverlayApp: ({ main }: AppState) => main.overlayApp.fade,
  fadeOverlayStandIn: ({ main }: AppState) => main.overlayStandIn.fade,
  showOverlayApp: ({ main }: AppState) => main.overlayApp.show,
  showOverlayStandIn: ({ main }: AppState) => main.overlayStandIn.show,
  showStandInNavigation: ({ main }: AppState) => main.standInNavigation.show,
  showAutoEvents: ({ main }: AppState) => main.autoEvents.show,
  showAlert: ({ main }: AppState) => main.alert.show,
  showSwipeAlert: ({ main }: AppState) => main.swipeAlert.show,
  showUpdater: ({ main }: AppState) => main.updater.show,
  getAvailableHeight: ({ main }: AppState) => main.availableHeight || getDeviceHeight(),
  showOverlayNavigation: ({ main }: AppState) => main.overlayNavigation.show,
  showHoldup: ({ main }: AppState) => main.holdup.show,
  showWebviewHoldup: ({ main }: AppState) => main.webviewholdup.show,
};
