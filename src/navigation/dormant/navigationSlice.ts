import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';

/** The layer that a scene is on. */
type NavigationType =
  | 'NAVIGATION_APP'
  | 'NEW_NAVIGATION_OVERLAY'
  | 'NEW_NAVIGATION_HOLDUP'
  | 'NAVIGATION_ALERT'
  | 'NAVIGATION_STAND_IN';

type LayeredScene = SceneConfig & {
  navigationType?: NavigationType;
  isModal?: boolean;
  isOuterModal?: boolean;
};

type SceneRoute = { key: string; config: LayeredScene };
type State = { stack: { index: number; routes: SceneRoute[] } };

const toRoute = (config: LayeredScene): SceneRoute => ({
  key: `${config.key}|${config.id ?? ''}`,
  config,
});
const toState = (routes: SceneRoute[]): State => ({ stack: { routes, index: routes.length - 1 } });

/** Removes scenes from the top while the test returns true; at least one stays. */
const closeWhile = (test: (config: LayeredScene) => boolean) => (state: State) => {
  const { routes } = state.stack;
  const lastKept = routes.findLastIndex(({ config }) => !test(config));
  return toState(routes.slice(0, Math.max(lastKept, 0) + 1));
};

const closeModals = closeWhile((config) => !!config.isModal);
const closeOuterModals = closeWhile((config) => !!config.isOuterModal);
const closeOverlays = closeWhile((config) => config.navigationType === 'NEW_NAVIGATION_OVERLAY');

export const closeModalRequest = createAction('CLOSE_MODAL_REQUEST');
export const closeOuterModalRequest = createAction('CLOSE_OUTER_MODAL_REQUEST');
export const closeOverlayRequest = createAction('CLOSE_OVERLAY_REQUEST');

const home: LayeredScene = { ...scenes.getHomeScene(), navigationType: 'NAVIGATION_APP' };

/**
 * A stack of scenes in several layers. No screen depends on it, and nothing adds a scene, so it
 * always holds the home screen.
 */
const slice = createSlice({
  name: 'navigation',
  initialState: toState([toRoute(home)]),
  reducers: {
    reset: (_, { payload }: PayloadAction<LayeredScene>) => toState([toRoute(payload)]),
    closeModal: closeModals,
    closeOuterModal: closeOuterModals,
    closeOverlay: closeOverlays,
  },
  extraReducers: (builder) => {
    builder
      .addCase(closeModalRequest, closeModals)
      .addCase(closeOuterModalRequest, closeOuterModals)
      .addCase(closeOverlayRequest, closeOverlays);
  },
});

export const navigationReducer = slice.reducer;
export const { reset, closeModal, closeOuterModal, closeOverlay } = slice.actions;

export const navigationSelector = { navState: (state: AppState) => state.navigation.stack };
