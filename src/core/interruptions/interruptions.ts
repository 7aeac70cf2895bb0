import { AppState } from 'react-native';

import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { getStoreState } from '@/core/store/storeAccess';
import { MINUTE, SECOND } from '@/core/time/durations';
import { perRun } from '@/platform/perRun';

/**
 * What a visitor must not be interrupted in. `code`: a card, ticket or benefit is shown to somebody.
 * `missingCode`: the visitor waits for such a code. The login may still open, because the code may need
 * it. `dialog`: one of the phone or of a vendor, such as the sheet for sharing. An iPhone closes it when
 * the app opens a screen. `rating`: the store's dialog, which does not report when it closes.
 */
type Occupation = 'code' | 'missingCode' | 'form' | 'payment' | 'dialog' | 'rating';

/**
 * After this time they count as over. Dialogs may not report their end. And the server may give a missing
 * code only to the new version of the app, so the message about that version must come.
 */
const longest: Partial<Record<Occupation, number>> = {
  dialog: 10 * MINUTE,
  rating: 10 * MINUTE,
  missingCode: MINUTE,
};

const thisRun = perRun(() => ({
  occupations: new Set<{ what: Occupation }>(),
  /** When something has last opened by itself. */
  openedAt: 0,
  /** When the visitor has last tapped a screen of the app. */
  tappedAt: 0,
}));

/** Returns a function that ends it. */
export function occupy(what: Occupation) {
  const { occupations } = thisRun();
  const occupation = { what };
  occupations.add(occupation);
  const end = () => void occupations.delete(occupation);
  const timer = longest[what] && setTimeout(end, longest[what]);
  return () => {
    clearTimeout(timer);
    end();
  };
}

/** Wrap whatever opens a dialog of the phone or of a vendor, and returns when it has closed. */
export async function whileDialogIsOpen<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const end = occupy('dialog');
  try {
    return await answer;
  } finally {
    end();
  }
}

/** Call this when the visitor taps a screen of the app: then no dialog covers it any more. */
export function noteTap() {
  const { occupations } = thisRun();
  thisRun().tappedAt = Date.now();
  for (const one of occupations) {
    if (one.what === 'dialog' || one.what === 'rating') occupations.delete(one);
  }
}

/** Whether the visitor is busy with this, or, without `what`, with anything. */
const isOccupied = (what?: Occupation) =>
  [...thisRun().occupations].some((one) => !what || one.what === what);

/** A question of the system, such as the one about the camera, or another app is in front. */
const isAway = () => ['inactive', 'background'].includes(AppState.currentState);

/** Whether the visitor sees the app and does nothing that a pop-up would interrupt. */
export function isFree() {
  const state = getStoreState();
  return (
    !isOccupied() &&
    !isAway() &&
    !mainSelector.showLoading(state) &&
    !mainSelector.showErrorModal(state).show &&
    spinnerSelector.spinners(state).length === 0
  );
}

/** The phone's clock may have been set back since then. */
const isSecondsAgo = (time: number, seconds: number) =>
  Math.abs(Date.now() - time) >= seconds * SECOND;

/** Others are refused for a second, so that they see what has opened. */
function takeTurn() {
  const run = thisRun();
  if (!isSecondsAgo(run.openedAt, 1)) return false;
  run.openedAt = Date.now();
  return true;
}

/**
 * A tap may be opening a ticket. And who has just taken the phone out of the pocket may be at the gate and
 * needs a moment for that.
 */
const QUIET_SECONDS = 3;

/** Whether the last tap, and the return to the app, were so long ago. */
const isQuiet = (seconds = QUIET_SECONDS) =>
  isSecondsAgo(thisRun().tappedAt, seconds) &&
  isSecondsAgo(persistentStorage.lastTimeAppForeground.get() ?? 0, seconds);

/** Every pop-up that opens without a tap asks this first. After `true`, open it at once. */
export const mayOpenNow = (quietSeconds?: number) =>
  isFree() && isQuiet(quietSeconds) && takeTurn();

const pause = () => new Promise((resolve) => setTimeout(resolve, SECOND));

/** A buyer who is choosing how to pay must hear what became of the last payment. */
const mayHearNews = () => !isOccupied('code') && !isOccupied('form') && !isOccupied('dialog');

/**
 * For an alert that nobody waits for, such as news about an earlier purchase. Several that had to wait
 * open one after the other, because a new alert takes the place of the old one.
 */
export async function whenNewsMayOpen() {
  if (mayHearNews()) return;
  do await pause();
  while (!mayHearNews() || mainSelector.showErrorModal(getStoreState()).show || !takeTurn());
}

/** For the login and for vendors' questions, which also open while the app still loads. */
export async function whenNotOccupied() {
  const isBusy = () => [...thisRun().occupations].some(({ what }) => what !== 'missingCode');
  while (isBusy() || isAway() || !isQuiet() || !takeTurn()) await pause();
}

/** For links and push messages. The visitor has tapped them, so they may cover anything else. */
export async function whenDialogsAreClosed() {
  while (isOccupied('dialog')) await pause();
}
