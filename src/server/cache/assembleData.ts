import { persistentStorage } from '@/core/storage/persistentStorage';

import type { ListWire, PageWire } from './pageWire';

/** One list as the server sends it, whole. */
export type DataAnswer<RecordWire> = ListWire<RecordWire>;

type Stored = { id: string };

/** The next of the keys that tell all records of the app apart; a data run stores where they stand. */
export function getNextId(): number {
  const id = persistentStorage.idCounter.get() || 1;
  persistentStorage.idCounter.set(id + 1, true);
  return id;
}

/**
 * Builds the new list of a data type. Each record comes from `assemble`, which gets what the phone
 * holds of it (or its id alone) and what the server sends; fields of the phone's own survive that
 * way. Records that are no longer sent are gone.
 */
export function assembleData<RecordWire extends { Id: string }, Item extends Stored>(
  { Data }: DataAnswer<RecordWire>,
  stored: readonly Item[] | null | undefined,
  assemble: (record: Partial<Item> & Stored, wire: RecordWire) => Item,
): Item[] {
  const known = new Map(stored?.map((record) => [record.id, record]));
  const updated: Item[] = [];
  const added: Item[] = [];
  const failures: unknown[] = [];

  for (const wire of Data) {
    const record = known.get(wire?.Id);
    known.delete(wire?.Id);
    try {
      // A copy: the store has frozen what it shows.
      if (record) updated.push(assemble({ ...record }, wire));
      else added.push(assemble({ id: wire.Id } as Partial<Item> & Stored, wire));
    } catch (error) {
      // One broken record costs its own news alone.
      console.log('Data record error', wire?.Id, error);
      failures.push(error);
      if (record) updated.push(record);
    }
  }
  if (failures.length > 0 && failures.length === Data.length) throw failures[0];
  return [...updated, ...added];
}

const degrees = (text: string | undefined) => (text ? parseFloat(text) : 0);

const media = (urls: (string | null)[] | undefined, type: 0 | 1 | 2) =>
  (urls ?? []).filter((url): url is string => Boolean(url)).map((url) => ({ url, type }));

/** The fields that every content page has; a record that is known keeps its key. */
export const assemblePage = (record: { key?: number }, wire: PageWire) => ({
  key: record.key ?? getNextId(),
  id: wire.Id,
  introductionImage: wire.IntroductionImage,
  title: wire.IntroductionHeadline,
  pageTitle: wire.PageTitle,
  isOutsideOfVelora: wire.Placement?.IsOutsideOfVelora ?? false,
  locationLatitude: degrees(wire.Placement?.LocationLatitude),
  locationLongitude: degrees(wire.Placement?.LocationLongitude),
  keywords: wire.Keywords ?? [],
  locationCategory: wire.LocationCategory ?? '',
  /** Types: 0 pictures, 1 the event's picture, 2 films and others. */
  media: [
    ...media(wire.MediaListImages, 0),
    ...media(wire.MediaListEventImage, 1),
    ...media(wire.MediaListMedia, 2),
  ],
});

export type PageRecord = ReturnType<typeof assemblePage>;

/** The texts of a page that only its own screen shows. */
export const assemblePageDetails = (wire: PageWire) => ({
  introductionDescription: wire.IntroductionDescription,
  introductionDescriptionSecondaryHeadline: wire.IntroductionDescriptionSecondaryHeadline,
  introductionDescriptionSecondary: wire.IntroductionDescriptionSecondary,
  introductionLinkAlternative: wire.IntroductionLinkAlternative,
  introductionLinkExtra: wire.IntroductionLinkExtra,
  introductionLinkExtra2: wire.IntroductionLinkExtra2,
  introductionShowAsText: wire.IntroductionShowAsText,
  introductionShowAsTextHighlight: wire.IntroductionShowAsTextHighlight,
  pageSubtitle: wire.PageSubtitle,
  pageManchet: wire.PageManchet,
  pageText: wire.PageText,
});

export type PageDetails = ReturnType<typeof assemblePageDetails>;
