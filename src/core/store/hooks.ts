import type { Dispatch } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { useDispatch, useSelector } from 'react-redux';

import type { AppState } from './appState';

export const useAppDispatch = useDispatch.withTypes<Dispatch>();

/** Draws again when the selected value changes by reference. */
export const useAppSelector = useSelector.withTypes<AppState>();

/** Draws again only when the selected value is not deeply equal to the last one. */
export const useEqualSelector = <Value>(selector: (state: AppState) => Value): Value =>
  useAppSelector(selector, isEqual);
