import { createSelectorCreator, lruMemoize } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { select } from 'typed-redux-saga';

import type { AppState } from './appState';

const lastTen = { equalityCheck: isEqual, resultEqualityCheck: isEqual, maxSize: 10 };

/** A selector that caches its last ten results. Deeply equal inputs return the same object. */
export const createAppSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: lastTen,
  argsMemoize: lruMemoize,
  argsMemoizeOptions: { ...lastTen, equalityCheck: (a: unknown, b: unknown) => a === b },
  devModeChecks: { inputStabilityCheck: 'never', identityFunctionCheck: 'never' },
}).withTypes<AppState>();

/** Reads the store from a saga: `const pass = yield* appSelect(passSelector.current)`. */
export const appSelect = <Value>(selector: (state: AppState) => Value) => select(selector);
