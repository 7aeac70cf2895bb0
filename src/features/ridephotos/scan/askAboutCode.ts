import type { Action } from '@reduxjs/toolkit';
import { call, delay, put } from 'typed-redux-saga';

import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { ScanVerdict } from '@/features/ridephotos/ridePhotosSlice';
import { alertServerError } from '@/server/requests/requestFailures';
import type { Parameters } from '@/server/requests/serverApi';
import { askController, type Answer } from '@/server/requests/serverRequests';

/** Asks the park what a code stands for; the scanner itself tells what went wrong. */
export const askAboutCode = <Reply>(page: string, body: Parameters) =>
  askController<Reply>(`/AppShop/AppRidePhoto/${page}`, body, { silentErrors: true });

type Report = (verdict: ScanVerdict) => Action;

const SHOWN_FOR = 3000;

/** Says in the scanner, for a moment, that the code was refused. */
export function* showRefusal(report: Report, error: string) {
  yield* put(report({ isLegit: false, error }));
  yield* delay(SHOWN_FOR);
  yield* put(report({ isLegit: true, error: '' }));
}

/** These say that something is wrong with the code, and not with the park or the connection. */
const isAboutCode = (errorCode: number) => errorCode > 1200 && errorCode < 1250;

/** Tells why a code came to nothing; true when the same code is worth another try. */
export function* explainRefusal(answer: Answer<unknown>, report: Report) {
  if (!answer.ok) {
    if (answer.why === 'loggedOut' || answer.why === 'late') return false;
    if (isAboutCode(answer.errorCode ?? 0)) {
      yield* call(showRefusal, report, answer.message);
      return false;
    }
  }
  yield* call(alertServerError, answer.ok ? '' : answer.message);
  return true;
}

export const trackScan = (scanMethod: string, isSuccess: boolean) =>
  trackingServices.trackCameraScan('scan ride photo', {
    scanMethod,
    scanResult: isSuccess ? 'success' : 'failure',
  });
