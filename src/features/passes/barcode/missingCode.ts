import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { call } from 'typed-redux-saga';

import { useAppDispatch } from '@/core/store/hooks';
import { SECOND } from '@/core/time/durations';
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
import { perRun } from '@/platform/perRun';

const PAUSE_MS = 15 * SECOND;

const missingCodeRequest = () => ({ type: 'MISSING_CODE_REQUEST' as const });

export type MissingCodeRequest = ReturnType<typeof missingCodeRequest>;

/** While a card or ticket without a code is in front, asks the server for the code every 15 s. */
export function useMissingCode(isMissing: boolean) {
  const dispatch = useAppDispatch();
  const isAwaited = useIsFocused() && isMissing;
  useEffect(() => {
    if (!isAwaited) return;
    const ask = () => void dispatch(missingCodeRequest());
    ask();
    const timer = setInterval(ask, PAUSE_MS);
    return () => clearInterval(timer);
  }, [dispatch, isAwaited]);
}

const thisRun = perRun(() => ({ askedAt: 0 }));

/** Loads the account, which contains the codes. Swiping through several tickets loads it once. */
export function* loadMissingCode() {
  // Timers may fire a little early.
  if (Date.now() - thisRun().askedAt < PAUSE_MS - SECOND) return;
  thisRun().askedAt = Date.now();
  yield* call(updateProfileFromServer);
}
