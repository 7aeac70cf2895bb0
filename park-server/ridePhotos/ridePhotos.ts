import type {
  RidePhotoWire,
  ScannedTourPassWire,
} from '../../src/features/ridephotos/photos/ridePhotoWire';
import { memberId, type Member } from '../accounts/members';
import { contentId } from '../content/contentId';
import { rideRows } from '../content/rideRows';
import { parkDay, parkTime, serverDate } from '../parkTime';
import type { Language } from '../parkTypes';
import type { Orders } from '../shop/orders';

import { ridePhotoRows, type RidePhotoRow } from './ridePhotoRows';

/** The number of days for which the park keeps a photo. */
const KEPT_DAYS = 7;

type Photo = { row: RidePhotoRow; takenAt: number };

type Album = {
  photos: Photo[];
  /** The codes of locked photos that their owner has bought. */
  bought: Set<string>;
  passes: ScannedTourPassWire[];
};

const siteOf = ({ ride }: RidePhotoRow, language: Language) => ({
  Id: contentId(ride),
  Title: rideRows.find(({ name }) => name === ride)?.title[language] ?? '',
});

const withPhotos = ['tour-pass-photo', 'tour-pass-plus-photos'];

/** The ride photos and their owners. */
export function createRidePhotos(now: () => number, orders: Pick<Orders, 'all'>) {
  const albums = new Map<string, Album>();

  /** The photo stays from this day. A time that is still to come today becomes the present one. */
  const take = (row: RidePhotoRow): Photo => {
    const time = parkTime(parkDay(now(), -row.daysAgo), ...row.time);
    return { row, takenAt: Math.min(time, now()) };
  };

  function albumOf({ profile }: Member): Album {
    const known = albums.get(profile.Id);
    if (known) return known;
    const photos = ridePhotoRows
      .filter(({ owner }) => owner && memberId(owner) === profile.Id)
      .map(take);
    const album = { photos, bought: new Set<string>(), passes: [] };
    albums.set(profile.Id, album);
    return album;
  }

  const dayOf = (time: number) => serverDate(parkTime(parkDay(time)));

  const isOpen = ({ row, takenAt }: Photo, { bought, passes }: Album) =>
    !row.isLocked ||
    bought.has(row.code) ||
    passes.some(({ ActiveDate }) => ActiveDate === dayOf(takenAt));

  /**
   * The album with the tour passes that were bought with photos, or got them later. Each unlocks one
   * day: that of the purchase, or the first later one on which the member has a locked photo.
   */
  function unlockedAlbumOf(member: Member) {
    const album = albumOf(member);
    const today = dayOf(now());
    for (const { id, buyer, basket } of orders.all()) {
      const isUsed = album.passes.some(({ Id }) => Id === id);
      const hasPhotos = basket.lines.some(({ product }) => withPhotos.includes(product.name));
      const isNeeded = album.photos.some(
        (photo) => dayOf(photo.takenAt) === today && !isOpen(photo, album),
      );
      if (buyer === member && hasPhotos && !isUsed && isNeeded) {
        album.passes.push({ Id: id, ActiveDate: today });
      }
    }
    return album;
  }

  function toWire(photo: Photo, album: Album, language: Language): RidePhotoWire {
    const { row, takenAt } = photo;
    const picture = `/media/${row.picture}.jpg`;
    return {
      ImageCode: row.code,
      PreviewUrl: picture,
      // Each photo needs a different URL.
      DownloadUrl: isOpen(photo, album) ? `${picture}?photo=${row.code}` : null,
      Site: siteOf(row, language),
      ActiveDate: dayOf(takenAt),
      TakenAt: serverDate(takenAt),
      ValidUntil: serverDate(parkTime(parkDay(takenAt, KEPT_DAYS), 12)),
      IsVideo: row.isVideo ?? false,
    };
  }

  return {
    of(member: Member, language: Language) {
      const album = unlockedAlbumOf(member);
      return {
        FreePhotoPurchaseProducts: album.passes,
        RidePhotos: album.photos.map((photo) => toWire(photo, album, language)),
      };
    },
    /** Adds the photo of a scanned code to the member's photos. */
    claim(member: Member, code: string, language: Language): RidePhotoWire | undefined {
      const { photos } = albumOf(member);
      const row = ridePhotoRows.find((one) => one.code === code);
      if (!row) return undefined;
      const photo = photos.find((one) => one.row === row) ?? take(row);
      if (!photos.includes(photo)) photos.push(photo);
      return toWire(photo, unlockedAlbumOf(member), language);
    },
    /** Registers a tour pass, which unlocks the photos of the same day. */
    addPass(member: Member, id: string): ScannedTourPassWire {
      const { passes } = albumOf(member);
      const known = passes.find(({ Id }) => Id === id);
      if (known) return known;
      const pass = { Id: id, ActiveDate: dayOf(now()) };
      passes.push(pass);
      return pass;
    },
    buy: (member: Member, code: string) => void albumOf(member).bought.add(code),
  };
}

export type RidePhotos = ReturnType<typeof createRidePhotos>;
