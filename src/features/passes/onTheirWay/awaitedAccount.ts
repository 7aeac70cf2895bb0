import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { call } from 'typed-redux-saga';

import { useAppDispatch } from '@/core/store/hooks';
import { appSelect } from '@/core/store/select';
import { MINUTE, SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { loadProfile } from '@/features/member/profile/updateProfileFromServer';
import { perRun } from '@/platform/perRun';

const FIRST_PAUSE_MS = 15 * SECOND;
/** Thousands of phones may wait at the same time, and a screen may stay open for hours. */
const LONGEST_PAUSE_MS = 2 * MINUTE;

const awaitedAccountRequest = () => ({ type: 'AWAITED_ACCOUNT_REQUEST' as const });

export type AwaitedAccountRequest = ReturnType<typeof awaitedAccountRequest>;

/** The visitor has followed a link to the account, which may be about a change there. */
export const linkedAccountRequest = () => ({ type: 'LINKED_ACCOUNT_REQUEST' as const });

export type LinkedAccountRequest = ReturnType<typeof linkedAccountRequest>;

/**
 * While the screen is in front and waits for a ticket, a card or its code, loads the account: at once,
 * after 15 s, and then with longer and longer pauses.
 */
export function useAwaitedAccount(isAwaited: boolean) {
  const dispatch = useAppDispatch();
  const isAsking = useIsFocused() && isAwaited;
  useEffect(() => {
    if (!isAsking) return;
    let timer: ReturnType<typeof setTimeout>;
    const ask = (pause: number) => {
      dispatch(awaitedAccountRequest());
      timer = setTimeout(ask, pause, Math.min(2 * pause, LONGEST_PAUSE_MS));
    };
    ask(FIRST_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isAsking]);
}

const thisRun = perRun(() => ({ askedAt: 0 }));

export function* loadLinkedAccount() {
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) return;
  thisRun().askedAt = Date.now();
  yield* call(loadProfile);
}

/**
 * Call this before the app loads the account by itself. Returns false if it has tried that less than
 * `pauseMs` ago: the member may open several screens and tickets that need it.
 */
export function startAccountLoad(pauseMs: number) {
  // The phone's clock may have been set back since then.
  if (Math.abs(Date.now() - thisRun().askedAt) < pauseMs) return false;
  thisRun().askedAt = Date.now();
  return true;
}

/** After this, the next screen that needs the account loads it at once. */
export const endAccountPause = () => void (thisRun().askedAt = 0);

export function* loadAwaitedAccount() {
  // Timers may fire a little early.
  if (startAccountLoad(FIRST_PAUSE_MS - SECOND)) yield* call(loadLinkedAccount);
}
