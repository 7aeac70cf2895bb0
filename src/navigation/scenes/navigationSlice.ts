import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { SceneConfig } from './sceneConfig';
import { scenes } from './scenes';

type SceneRoute = { key: string; config: SceneConfig };
type Stack = { index: number; routes: SceneRoute[] };
type State = { stack: Stack };

/** The screen that the app opens with. */
export const startupSceneConfig = scenes.getHomeScene();

const toRoute = (config: SceneConfig): SceneRoute => ({
  key: `${config.key}|${config.id ?? ''}`,
  config,
});
const toState = (routes: SceneRoute[]): State => ({ stack: { routes, index: routes.length - 1 } });

/** Removes scenes from the top while the test returns true; at least one stays. */
const closeWhile = (test: (config: SceneConfig) => boolean) => (state: State) => {
  const { routes } = state.stack;
  const lastKept = routes.findLastIndex(({ config }) => !test(config));
  return toState(routes.slice(0, Math.max(lastKept, 0) + 1));
};

/**
 * Remembers the scene on which the last flow ended, for other flows to read. It does not move any
 * screen.
 */
const slice = createSlice({
  name: 'navigation',
  initialState: toState([toRoute(startupSceneConfig)]),
  reducers: {
    reset: (_, { payload }: PayloadAction<SceneConfig>) => toState([toRoute(payload)]),
    closeModal: closeWhile((config) => !!config.isModal),
    closeOuterModal: closeWhile((config) => !!config.isOuterModal),
    closeOverlay: closeWhile((config) => config.navigationType === 'NEW_NAVIGATION_OVERLAY'),
  },
});

export const navigationReducer = slice.reducer;
export const { reset, closeModal, closeOuterModal, closeOverlay } = slice.actions;

export const navigationSelector = { navState: (state: AppState) => state.navigation.stack };
