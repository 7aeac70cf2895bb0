import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dateAdd } from '@/core/time/dates';
import { DAY } from '@/core/time/durations';

/** When the visitor was last asked for a review; dates are epoch milliseconds. */
export type ReviewEntry = {
  lastReviewDate?: number;
  lastAppVersionAtReview?: string;
  /** Set by "ask me later"; the next question clears it. */
  currentExtensionDate: number | null;
};

const REVIEW_INTERVAL = 122;
const EXTENSION = 15;

const { lastReviewEntry } = persistentStorage;

const daysSince = (date: number) => (Date.now() - date) / DAY;

/** Asked again after a while, in a new version of the app and in a new year. */
export function isReviewDue(): boolean {
  const entry = lastReviewEntry.get();
  if (!entry) return true;
  const { lastReviewDate = 0, lastAppVersionAtReview, currentExtensionDate } = entry;
  return (
    (currentExtensionDate !== null && daysSince(currentExtensionDate) > EXTENSION) ||
    daysSince(lastReviewDate) > REVIEW_INTERVAL ||
    lastAppVersionAtReview !== getAppVersionNoBuildNumber() ||
    new Date(lastReviewDate).getFullYear() !== new Date().getFullYear()
  );
}

/** The question counts as put, whatever the visitor makes of it. */
export const noteReview = () =>
  lastReviewEntry.set({
    lastReviewDate: Date.now(),
    lastAppVersionAtReview: getAppVersionNoBuildNumber(),
    currentExtensionDate: null,
  });

/** "Ask me later": the wait begins only when these days are over. */
export const pushReviewFifteenDays = () =>
  lastReviewEntry.set({
    ...lastReviewEntry.get(),
    currentExtensionDate: dateAdd(Date.now(), 'day', EXTENSION).getTime(),
  });
