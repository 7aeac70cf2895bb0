import { persistentStorage } from '@/core/storage/persistentStorage';
import { daysBetween } from '@/core/time/dates';
import { DAY } from '@/core/time/durations';
import { PARK_ZONE, utcAsDanishTime, wallTime } from '@/core/time/parkTime';

import type { RidePhoto, ScannedTourPass } from './assembleRidePhotos';

/** Changes when the photo is unlocked. Its addresses may change at any time. */
export const photoVersion = ({ imageCode, downloadUrl }: RidePhoto) =>
  `${imageCode} ${downloadUrl ? 'unlocked' : 'locked'}`;

/** Hour at which a tour pass starts and ends, so that it is valid past midnight. */
const DAY_START_HOUR = 5;

function parkMorning(date: number, daysLater = 0): number {
  const wall = wallTime(new Date(date), PARK_ZONE);
  const morning = Date.UTC(
    wall.getUTCFullYear(),
    wall.getUTCMonth(),
    wall.getUTCDate() + daysLater,
    DAY_START_HOUR,
  );
  return Number(utcAsDanishTime(new Date(morning)));
}

/** The tour pass that is valid now. */
export function getActiveTourPass(passes: readonly ScannedTourPass[] | null | undefined) {
  const now = Date.now();
  const isActive = ({ activeDate }: ScannedTourPass) =>
    activeDate !== undefined && parkMorning(activeDate) <= now && now <= parkMorning(activeDate, 1);
  return passes?.find(isActive) ?? null;
}

/** Days left to save a photo, including today. */
export function getDaysToSave({ validUntil = 0 }: Pick<RidePhoto, 'validUntil'>): number {
  const now = Date.now();
  return validUntil < now ? 0 : daysBetween(now, validUntil) + 1;
}

/** Days for the countdown above the photos, rounded up. Undefined without an end date. */
export const getRoundedDaysLeft = (photo: Pick<RidePhoto, 'validUntil'> | undefined) =>
  photo?.validUntil === undefined
    ? undefined
    : Math.max(0, Math.ceil((photo.validUntil - Date.now()) / DAY));

/** The saved photos that have not expired. A photo without an end date stays. */
export const getRidePhotos = (): RidePhoto[] =>
  (persistentStorage.ridePhotos.get() ?? []).filter(
    ({ validUntil }) => validUntil === undefined || validUntil > Date.now(),
  );

/** How many photos the member can only see with a watermark. */
export const countLockedPhotos = () =>
  getRidePhotos().filter(({ downloadUrl }) => !downloadUrl).length;
