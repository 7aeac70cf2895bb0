import type { Action } from '@reduxjs/toolkit';
import { call, delay, put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { ridePhotosRecord } from '@/features/ridephotos/photos/ridePhotosRecord';
import type { RidePhotoDataWire } from '@/features/ridephotos/photos/ridePhotoWire';
import type { ScanVerdict } from '@/features/ridephotos/ridePhotosSlice';
import { changeOnServer, type ChangeOptions } from '@/server/requests/changeOnServer';
import { alertServerError } from '@/server/requests/requestFailures';
import type { Parameters } from '@/server/requests/serverApi';
import { isWithoutLogin, type Answer } from '@/server/requests/serverRequests';

type Scan<Reply> = Pick<ChangeOptions<Reply>, 'keep'> & {
  /** Whether the member has what was scanned. */
  isOwned: (state: AppState) => boolean;
};

/** Adds what was scanned to the account. Errors are shown in the scanner, not as an alert. */
export const askAboutCode = <Reply>(
  page: string,
  body: Parameters,
  { isOwned, keep }: Scan<Reply>,
) =>
  changeOnServer<Reply, RidePhotoDataWire>(`/AppShop/AppRidePhoto/${page}`, body, {
    record: ridePhotosRecord,
    keep,
    // Also done if the member had it before.
    isDone: (state, before) => state !== before && isOwned(state),
    *explain() {},
  });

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
    if (isWithoutLogin(answer)) return true;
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
