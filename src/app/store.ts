import { configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';

import { reportSagaError } from '@/core/sagas/reportSagaError';
import { connectStore } from '@/core/store/storeAccess';
import { dataGroups as connectedGroups } from '@/server/cache/dataGroup';
import { beginRun } from '@/server/cache/thisRun';
import { requestContext } from '@/server/requests/requestContext';

import { dataGroups } from './dataTypes/dataGroups';
import { readStoredRecords } from './dataTypes/storedRecords';
import { appRequestContext } from './requestContext';
import { rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';

/** A store with every saga listening. The app has one; a test makes its own. */
export function createAppStore() {
  const sagaMiddleware = createSagaMiddleware({ onError: reportSagaError });
  const appStore = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) =>
      // The error modal keeps its buttons' functions in the store, so values are not checked.
      getDefault({ immutableCheck: false, serializableCheck: false, thunk: false }).concat(
        sagaMiddleware,
      ),
    devTools: false,
  });
  beginRun();
  connectStore(appStore);
  requestContext.connect(appRequestContext);
  connectedGroups.connect(dataGroups);
  sagaMiddleware.run(rootSaga);
  return Object.assign(appStore, { runSaga: sagaMiddleware.run });
}

// Before the start reads the first entry.
readStoredRecords();

export const store = createAppStore();
