import type { IsFocusByKey } from './isFocusByKey.types';

export const isFocusByKey: IsFocusByKey = ({ target }) =>
  target instanceof HTMLElement && target.matches(':focus-visible');
