import { persistentStorage } from '@/core/storage/persistentStorage';
import {
  flag,
  id,
  inside,
  made,
  number,
  readList,
  recordOf,
  text,
  texts,
  toText,
  type RecordOf,
} from '@/server/records/readers';

import type { ListWire, PageWire } from './pageWire';

/** A complete list as the server sends it. */
type DataAnswer<RecordWire> = ListWire<RecordWire>;

type Stored = { id: string };

/**
 * The next key. Keys are unique for all records of the app; a data run stores the last one used.
 */
export function getNextId(): number {
  const id = persistentStorage.idCounter.get() || 1;
  persistentStorage.idCounter.set(id + 1, true);
  return id;
}

/**
 * Builds the new list of a data type. For each record, `assemble` gets what the phone has stored
 * (or only the id) and what the server sent, so fields that exist only on the phone are kept.
 * Records that the server no longer sends are removed.
 */
export function assembleData<RecordWire extends { Id?: string | null }, Item extends Stored>(
  { Data }: DataAnswer<RecordWire>,
  stored: readonly Item[] | null | undefined,
  assemble: (record: Partial<Item> & Stored, wire: RecordWire) => Item,
): Item[] {
  if (!Array.isArray(Data)) throw new Error('A list without records');
  const known = new Map(stored?.map((record) => [record.id, record]));
  const updated: Item[] = [];
  const added: Item[] = [];
  const failures: unknown[] = [];

  for (const wire of Data) {
    const id = wire?.Id ?? '';
    const record = known.get(id);
    known.delete(id);
    try {
      if (!wire) throw new Error('An empty record');
      // Copy the record: the store has frozen the original.
      if (record) updated.push(assemble({ ...record }, wire));
      else added.push(assemble({ id } as Partial<Item> & Stored, wire));
    } catch (error) {
      // If one record is broken, the others are still updated.
      console.log('Data record error', id, error);
      failures.push(error);
      if (record) updated.push(record);
    }
  }
  if (failures.length > 0 && failures.length === Data.length) throw failures[0];
  return [...updated, ...added];
}

/** For lists without fields that exist only on the phone. Known records come first. */
export const assembleRecords =
  <RecordWire extends { Id?: string | null }, Item extends Stored>(
    read: (wire: RecordWire) => Item,
  ) =>
  (answer: DataAnswer<RecordWire>, stored?: readonly Item[] | null): Item[] =>
    assembleData<RecordWire, Item>(answer, stored, (_, wire) => read(wire));

/** The same, but in the server's order. */
export const assembleInOrder =
  <RecordWire extends { Id?: string | null }, Item extends Stored>(
    read: (wire: RecordWire) => Item,
  ) =>
  (answer: DataAnswer<RecordWire>): Item[] =>
    assembleData<RecordWire, Item>(answer, [], (_, wire) => read(wire));

/** For content pages: a page that is already stored keeps its key. */
export const assemblePages =
  <RecordWire extends PageWire, Item extends Stored>(read: (wire: RecordWire) => Item) =>
  (answer: DataAnswer<RecordWire>, stored: readonly (Item & Keyed)[] | null | undefined) =>
    assembleData<RecordWire, Item & Keyed>(answer, stored, ({ key }, wire) => ({
      ...read(wire),
      key: key ?? getNextId(),
    }));

type Keyed = { key: number };

const media = (urls: PageWire['MediaListImages'], type: 0 | 1 | 2) =>
  readList(urls, toText).map((url) => ({ url, type }));

/** The park's editors may have translated only one of the two. */
export const readTitle = ({ IntroductionHeadline, PageTitle }: PageWire) =>
  toText(IntroductionHeadline) ?? toText(PageTitle);

/** The fields that every content page has. */
export const pageFields = {
  id: id('Id'),
  introductionImage: text('IntroductionImage'),
  title: made(readTitle, toText),
  pageTitle: text('PageTitle'),
  isOutsideOfVelora: inside('Placement', flag('IsOutsideOfVelora')),
  /** In degrees; 0 without a place. */
  locationLatitude: inside('Placement', number('LocationLatitude', 0)),
  locationLongitude: inside('Placement', number('LocationLongitude', 0)),
  keywords: texts('Keywords'),
  locationCategory: text('LocationCategory', ''),
  /** Media types: 0 pictures, 1 the event's picture, 2 films and others. */
  media: made((wire: PageWire) => [
    ...media(wire.MediaListImages, 0),
    ...media(wire.MediaListEventImage, 1),
    ...media(wire.MediaListMedia, 2),
  ]),
};

/** The type of a stored content page, from the function that reads it. */
export type PageOf<Read extends (wire: never) => object> = ReturnType<Read> & Keyed;

export type PageRecord = RecordOf<typeof pageFields> & Keyed;

/** The texts of a page that only its detail screen shows. */
export const pageDetailFields = {
  introductionDescription: text('IntroductionDescription'),
  introductionDescriptionSecondaryHeadline: text('IntroductionDescriptionSecondaryHeadline'),
  introductionDescriptionSecondary: text('IntroductionDescriptionSecondary'),
  introductionLinkAlternative: text('IntroductionLinkAlternative'),
  introductionLinkExtra: text('IntroductionLinkExtra'),
  introductionLinkExtra2: text('IntroductionLinkExtra2'),
  introductionShowAsText: text('IntroductionShowAsText'),
  introductionShowAsTextHighlight: text('IntroductionShowAsTextHighlight'),
  pageSubtitle: text('PageSubtitle'),
  pageManchet: text('PageManchet'),
  pageText: text('PageText'),
};

export const readPageDetails = recordOf<PageWire>()(pageDetailFields);

export type PageDetails = ReturnType<typeof readPageDetails>;
