import type { Action } from '@reduxjs/toolkit';
import { call, delay, put } from 'typed-redux-saga';

import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { ScanVerdict } from '@/features/ridephotos/ridePhotosSlice';
import { alertServerError } from '@/server/requests/requestFailures';
import type { Parameters } from '@/server/requests/serverApi';
import { askController, type Answer } from '@/server/requests/serverRequests';

/** Sends a scanned code to the server. Errors are shown in the scanner, not as an alert. */
export const askAboutCode = <Reply>(page: string, body: Parameters) =>
  askController<Reply>(`/AppShop/AppRidePhoto/${page}`, body, { silentErrors: true });

type Report = (verdict: ScanVerdict) => Action;

const ERROR_DURATION_MS = 3000;

/** Shows in the scanner for 3 s that the code was refused. */
export function* showRefusal(report: Report, error: string) {
  yield* put(report({ isLegit: false, error }));
  yield* delay(ERROR_DURATION_MS);
  yield* put(report({ isLegit: true, error: '' }));
}

/** Errors 1201 to 1249 mean that the code itself is wrong. */
const isAboutCode = (errorCode: number) => errorCode > 1200 && errorCode < 1250;

/** Shows why the code failed. Returns true if scanning the same code again may work. */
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
