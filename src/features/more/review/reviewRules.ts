import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dateAdd } from '@/core/time/dates';
import { DAY } from '@/core/time/durations';

/** When the user was last asked for a review; dates are epoch milliseconds. */
export type ReviewEntry = {
  lastReviewDate?: number;
  lastAppVersionAtReview?: string;
  /** Set by "ask me later" and cleared by the next question. */
  currentExtensionDate: number | null;
};

const REVIEW_INTERVAL_DAYS = 122;
const EXTENSION_DAYS = 15;

const { lastReviewEntry } = persistentStorage;

const daysSince = (date: number) => (Date.now() - date) / DAY;

/** Asks again after 122 days, in a new version of the app and in a new year. */
export function isReviewDue(): boolean {
  const entry = lastReviewEntry.get();
  if (!entry) return true;
  const { lastReviewDate = 0, lastAppVersionAtReview, currentExtensionDate } = entry;
  return (
    (currentExtensionDate !== null && daysSince(currentExtensionDate) > EXTENSION_DAYS) ||
    daysSince(lastReviewDate) > REVIEW_INTERVAL_DAYS ||
    // The phone's clock was wrong.
    daysSince(lastReviewDate) < 0 ||
    lastAppVersionAtReview !== getAppVersionNoBuildNumber() ||
    new Date(lastReviewDate).getFullYear() !== new Date().getFullYear()
  );
}

/** Saves that the question was shown, whatever the user answers. */
export const noteReview = () =>
  lastReviewEntry.set({
    lastReviewDate: Date.now(),
    lastAppVersionAtReview: getAppVersionNoBuildNumber(),
    currentExtensionDate: null,
  });

/** "Ask me later": the waiting time starts after 15 days. */
export const pushReviewFifteenDays = () =>
  lastReviewEntry.set({
    ...lastReviewEntry.get(),
    currentExtensionDate: dateAdd(Date.now(), 'day', EXTENSION_DAYS).getTime(),
  });
