import type { Action } from '@reduxjs/toolkit';

import type { AppState } from './appState';

type StoreAccess = { dispatch: (action: Action) => unknown; getState: () => AppState };

let access: StoreAccess | undefined;

/** The store introduces itself here, so that modules beneath it can reach it without importing it. */
export function connectStore(store: StoreAccess) {
  access = store;
}

function connected(): StoreAccess {
  if (!access) throw new Error('The store is not created yet');
  return access;
}

/** For code that is neither a screen (`useAppDispatch`) nor a saga (`put`): alerts and listeners. */
export const dispatchToStore = (action: Action) => connected().dispatch(action);

export const getStoreState = (): AppState => connected().getState();
