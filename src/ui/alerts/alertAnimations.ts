import type { ErrorModalKind } from '@/core/alerts/errorModals';

import generic from './animations/generic.json';
import noData from './animations/noData.json';
import timeOut from './animations/timeOut.json';
import tooManyAttempts from './animations/tooManyAttempts.json';
import wrongCombination from './animations/wrongCombination.json';

export const alertAnimations: Record<ErrorModalKind, { op: number }> = {
  GENERIC: generic,
  NO_DATA: noData,
  TIME_OUT: timeOut,
  TOO_MANY_ATTEMPTS: tooManyAttempts,
  WRONG_COMBINATION: wrongCombination,
};
