import { persistentStorage } from '@/core/storage/persistentStorage';
import { daysBetween } from '@/core/time/dates';
import { DAY } from '@/core/time/durations';
import { PARK_ZONE, utcAsDanishTime, wallTime } from '@/core/time/parkTime';

import type { RidePhoto, ScannedTourPass } from './assembleRidePhotos';

/** A long evening still belongs to its day. */
const DAY_BEGINS_AT = 5;

function parkMorning(date: number, daysLater = 0): number {
  const wall = wallTime(new Date(date), PARK_ZONE);
  const morning = Date.UTC(
    wall.getUTCFullYear(),
    wall.getUTCMonth(),
    wall.getUTCDate() + daysLater,
    DAY_BEGINS_AT,
  );
  return Number(utcAsDanishTime(new Date(morning)));
}

/** The pass that unlocks the photos of today. */
export function getActiveTourPass(passes: readonly ScannedTourPass[] | null | undefined) {
  const now = Date.now();
  const isActive = ({ activeDate }: ScannedTourPass) =>
    activeDate !== undefined && parkMorning(activeDate) <= now && now <= parkMorning(activeDate, 1);
  return passes?.find(isActive) ?? null;
}

/** Whole days left to save a photo, the one that runs included. */
export function getDaysToSave({ validUntil = 0 }: Pick<RidePhoto, 'validUntil'>): number {
  const now = Date.now();
  return validUntil < now ? 0 : daysBetween(now, validUntil) + 1;
}

/** What the countdown above the photos shows; nothing when the park names no end. */
export const getRoundedDaysLeft = (photo: Pick<RidePhoto, 'validUntil'> | undefined) =>
  photo?.validUntil === undefined
    ? undefined
    : Math.max(0, Math.round((photo.validUntil - Date.now()) / DAY));

/** The photos on the phone that can still be saved. */
export const getRidePhotos = (): RidePhoto[] =>
  (persistentStorage.ridePhotos.get() ?? []).filter(
    ({ validUntil = 0 }) => validUntil > Date.now(),
  );
