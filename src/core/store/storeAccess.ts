import type { Action } from '@reduxjs/toolkit';

import type { AppState } from './appState';
import { createConnection } from './connection';

type StoreAccess = { dispatch: (action: Action) => unknown; getState: () => AppState };

const access = createConnection<StoreAccess>('The store');

export const connectStore = access.connect;

/** For code that is neither a screen (`useAppDispatch`) nor a saga (`put`): alerts and listeners. */
export const dispatchToStore = (action: Action) => access.get().dispatch(action);

export const getStoreState = (): AppState => access.get().getState();
