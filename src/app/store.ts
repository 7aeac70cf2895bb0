import { configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';

import { reportSagaError } from '@/core/sagas/reportSagaError';
import { connectStore } from '@/core/store/storeAccess';
import { beginRun } from '@/platform/perRun';
import { dataGroups as connectedGroups } from '@/server/cache/dataGroup';
import { requestContext } from '@/server/requests/requestContext';

import { dataGroups } from './dataTypes/dataGroups';
import { readStoredRecords } from './dataTypes/storedRecords';
import { appRequestContext } from './requestContext';
import { rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';

/** Creates a store and starts all sagas. The app has one store; each test creates its own. */
export function createAppStore() {
  const sagaMiddleware = createSagaMiddleware({ onError: reportSagaError });
  const appStore = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) =>
      // Alerts keep the functions of their buttons in the store, so values cannot be checked.
      getDefault({ immutableCheck: false, serializableCheck: false, thunk: false }).concat(
        sagaMiddleware,
      ),
    devTools: false,
  });
  beginRun();
  connectStore(appStore);
  requestContext.connect(appRequestContext);
  connectedGroups.connect(dataGroups);
  const rootTask = sagaMiddleware.run(rootSaga);
  return Object.assign(appStore, { runSaga: sagaMiddleware.run, rootTask });
}

// Before anything else reads the stored values.
readStoredRecords();

export const store = createAppStore();
