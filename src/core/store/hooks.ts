import type { Dispatch } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { useDispatch, useSelector } from 'react-redux';

import type { AppState } from './appState';

export const useAppDispatch = useDispatch.withTypes<Dispatch>();

/** Renders again when the selected value is another object or value than before. */
export const useAppSelector = useSelector.withTypes<AppState>();

/** Renders again only when the selected value is not deeply equal to the previous one. */
export const useEqualSelector = <Value>(selector: (state: AppState) => Value): Value =>
  useAppSelector(selector, isEqual);
