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
  /** The whole picture, once the visitor may have it. */
  downloadUrl: text('DownloadUrl'),
  photoSite: part('Site', readSite),
  validUntil: date('ValidUntil'),
  activeDate: date('ActiveDate'),
  imageCode: id('ImageCode'),
  takenAt: date('TakenAt'),
  isVideo: flag('IsVideo', false),
});

/** A photo or film of the visitor on a ride; all times are epoch milliseconds. */
export type RidePhoto = ReturnType<typeof readPhoto> & {
  /** "20261222", or nothing. */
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

/** A tour pass that unlocks the photos of its day. */
export type ScannedTourPass = ReturnType<typeof assembleScannedTourPass>;

const titleOf = ({ photoSite }: RidePhoto) => photoSite?.title ?? '';

/** The latest day first; within it the rides by name, and of each the latest photo first. */
const byDayAndRide = (a: RidePhoto, b: RidePhoto) =>
  b.takeAtDate.localeCompare(a.takeAtDate) ||
  titleOf(a).localeCompare(titleOf(b), 'da') ||
  (b.takenAt ?? 0) - (a.takenAt ?? 0);

export const assembleRidePhotoItems = (data: RidePhotoDataWire | null | undefined) => ({
  ridePhotos: readList(data?.RidePhotos, assembleScannedPhoto).sort(byDayAndRide),
  tourPasses: readList(data?.FreePhotoPurchaseProducts, assembleScannedTourPass),
});
