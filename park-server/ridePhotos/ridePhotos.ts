import type {
  RidePhotoWire,
  ScannedTourPassWire,
} from '../../src/features/ridephotos/photos/ridePhotoWire';
import { memberId, type Member } from '../accounts/members';
import { contentId } from '../content/contentId';
import { rideRows } from '../content/rideRows';
import { parkDay, parkTime, serverDate } from '../parkTime';
import type { Language } from '../parkTypes';

import { ridePhotoRows, type RidePhotoRow } from './ridePhotoRows';

/** The number of days for which the park keeps a photo. */
const KEPT_DAYS = 7;

type Album = {
  codes: string[];
  /** Locked photos that their owner has bought. */
  bought: Set<string>;
  passes: ScannedTourPassWire[];
};

const siteOf = ({ ride }: RidePhotoRow, language: Language) => ({
  Id: contentId(ride),
  Title: rideRows.find(({ name }) => name === ride)?.title[language] ?? '',
});

/** The ride photos and their owners. */
export function createRidePhotos(now: () => number) {
  const albums = new Map<string, Album>();

  function albumOf({ profile }: Member): Album {
    const known = albums.get(profile.Id);
    if (known) return known;
    const codes = ridePhotoRows
      .filter(({ owner }) => owner && memberId(owner) === profile.Id)
      .map(({ code }) => code);
    const album = { codes, bought: new Set<string>(), passes: [] };
    albums.set(profile.Id, album);
    return album;
  }

  const dayOf = ({ daysAgo }: RidePhotoRow) => parkDay(now(), -daysAgo);

  /** When each photo was taken. A time that is still to come becomes the time of the first look. */
  const firstLooks = new Map<string, number>();
  function takenAt(row: RidePhotoRow) {
    const time = parkTime(dayOf(row), ...row.time);
    const look = firstLooks.get(`${row.code} ${time}`) ?? now();
    firstLooks.set(`${row.code} ${time}`, look);
    return Math.min(time, look);
  }

  function toWire(row: RidePhotoRow, { bought, passes }: Album, language: Language): RidePhotoWire {
    const picture = `/media/${row.picture}.jpg`;
    const ActiveDate = serverDate(parkTime(dayOf(row)));
    const isOpen =
      !row.isLocked ||
      bought.has(row.code) ||
      passes.some((pass) => pass.ActiveDate === ActiveDate);
    return {
      ImageCode: row.code,
      PreviewUrl: picture,
      // Each photo needs a different URL.
      DownloadUrl: isOpen ? `${picture}?photo=${row.code}` : null,
      Site: siteOf(row, language),
      ActiveDate,
      TakenAt: serverDate(takenAt(row)),
      ValidUntil: serverDate(parkTime(parkDay(now(), KEPT_DAYS - row.daysAgo), 12)),
      IsVideo: row.isVideo ?? false,
    };
  }

  return {
    of(member: Member, language: Language) {
      const album = albumOf(member);
      const rows = ridePhotoRows.filter(({ code }) => album.codes.includes(code));
      return {
        FreePhotoPurchaseProducts: album.passes,
        RidePhotos: rows.map((row) => toWire(row, album, language)),
      };
    },
    /** Adds the photo of a scanned code to the member's photos. */
    claim(member: Member, code: string, language: Language): RidePhotoWire | undefined {
      const row = ridePhotoRows.find((one) => one.code === code);
      if (!row) return undefined;
      const album = albumOf(member);
      if (!album.codes.includes(code)) album.codes.push(code);
      return toWire(row, album, language);
    },
    /** Registers a tour pass, which unlocks the photos of the same day. */
    addPass(member: Member, id: string): ScannedTourPassWire {
      const { passes } = albumOf(member);
      const known = passes.find(({ Id }) => Id === id);
      if (known) return known;
      const pass = { Id: id, ActiveDate: serverDate(parkTime(parkDay(now()))) };
      passes.push(pass);
      return pass;
    },
    buy: (member: Member, code: string) => void albumOf(member).bought.add(code),
  };
}

export type RidePhotos = ReturnType<typeof createRidePhotos>;
