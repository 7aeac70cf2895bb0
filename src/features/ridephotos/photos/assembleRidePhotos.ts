import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { PARK_ZONE } from '@/core/time/parkTime';
import { date, flag, id, part, readList, recordOf, text } from '@/server/records/readers';

import type {
  PhotoSiteWire,
  RidePhotoDataWire,
  RidePhotoWire,
  ScannedTourPassWire,
} from './ridePhotoWire';

const readSite = recordOf<PhotoSiteWire>()({ id: text('Id', ''), title: text('Title', '') });

const readPhoto = recordOf<RidePhotoWire>()({
  previewUrl: text('PreviewUrl', ''),
  /** The picture without a watermark. Missing until the photo is unlocked. */
  downloadUrl: text('DownloadUrl'),
  photoSite: part('Site', readSite),
  validUntil: date('ValidUntil'),
  activeDate: date('ActiveDate'),
  imageCode: id('ImageCode'),
  takenAt: date('TakenAt'),
  isVideo: flag('IsVideo', false),
});

/** A photo or video from a ride. Times are epoch milliseconds. */
export type RidePhoto = ReturnType<typeof readPhoto> & {
  /** Day in the format "20261222", or empty. */
  takeAtDate: string;
};

export function assembleScannedPhoto(wire: RidePhotoWire): RidePhoto {
  const photo = readPhoto(wire);
  const takeAtDate = getTimeZoneFormattedDate(photo.takenAt, PARK_ZONE, 'YYYYMMDD');
  return { ...photo, takeAtDate };
}

export const assembleScannedTourPass = recordOf<ScannedTourPassWire>()({
  id: id('Id'),
  activeDate: date('ActiveDate'),
});

/** A tour pass, which unlocks all ride photos of one day. */
export type ScannedTourPass = ReturnType<typeof assembleScannedTourPass>;

const titleOf = ({ photoSite }: RidePhoto) => photoSite?.title ?? '';

/** Sorts by day (latest first), then by name of the ride, then by time (latest first). */
const byDayAndRide = (a: RidePhoto, b: RidePhoto) =>
  b.takeAtDate.localeCompare(a.takeAtDate) ||
  titleOf(a).localeCompare(titleOf(b), 'da') ||
  (b.takenAt ?? 0) - (a.takenAt ?? 0);

export const assembleRidePhotoItems = (data: RidePhotoDataWire | null | undefined) => ({
  ridePhotos: readList(data?.RidePhotos, assembleScannedPhoto).sort(byDayAndRide),
  tourPasses: readList(data?.FreePhotoPurchaseProducts, assembleScannedTourPass),
});
