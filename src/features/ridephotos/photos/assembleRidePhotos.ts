import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { parseDate } from '@/core/time/dates';
import { PARK_ZONE } from '@/core/time/parkTime';

import type { RidePhotoDataWire, RidePhotoWire, ScannedTourPassWire } from './ridePhotoWire';

/** A photo or film of the visitor on a ride; all times are epoch milliseconds. */
export type RidePhoto = {
  previewUrl: string;
  /** The whole picture, once the visitor may have it. */
  downloadUrl?: string;
  photoSite?: { id: string; title: string };
  validUntil?: number;
  activeDate?: number;
  imageCode: string;
  takenAt?: number;
  /** "20261222", or nothing. */
  takeAtDate: string;
  isVideo: boolean;
};

/** A tour pass that unlocks the photos of its day. */
export type ScannedTourPass = { id: string; activeDate?: number };

const readDate = (text: string | null | undefined) => parseDate(text)?.getTime();

export function assembleScannedPhoto(wire: RidePhotoWire): RidePhoto {
  const takenAt = readDate(wire.TakenAt);
  return {
    previewUrl: wire.PreviewUrl ?? '',
    downloadUrl: wire.DownloadUrl || undefined,
    photoSite: wire.Site ? { id: wire.Site.Id, title: wire.Site.Title } : undefined,
    validUntil: readDate(wire.ValidUntil),
    activeDate: readDate(wire.ActiveDate),
    imageCode: wire.ImageCode,
    takenAt,
    takeAtDate: getTimeZoneFormattedDate(takenAt, PARK_ZONE, 'YYYYMMDD'),
    isVideo: Boolean(wire.IsVideo),
  };
}

export const assembleScannedTourPass = (wire: ScannedTourPassWire): ScannedTourPass => ({
  id: wire.Id,
  activeDate: readDate(wire.ActiveDate),
});

const titleOf = ({ photoSite }: RidePhoto) => photoSite?.title ?? '';

/** The latest day first; within it the rides by name, and of each the latest photo first. */
const byDayAndRide = (a: RidePhoto, b: RidePhoto) =>
  b.takeAtDate.localeCompare(a.takeAtDate) ||
  titleOf(a).localeCompare(titleOf(b), 'da') ||
  (b.takenAt ?? 0) - (a.takenAt ?? 0);

export const assembleRidePhotoItems = (data: RidePhotoDataWire | null | undefined) => ({
  ridePhotos: (data?.RidePhotos ?? []).map(assembleScannedPhoto).sort(byDayAndRide),
  tourPasses: (data?.FreePhotoPurchaseProducts ?? []).map(assembleScannedTourPass),
});
