import type { PageWire } from '../../src/server/cache/pageWire';
import type { Both, Language } from '../parkTypes';

import { contentId } from './contentId';
import { placement, type Spot } from './placement';

/** The common fields of all places and events. */
export type PageRow = {
  /** The name of the record in these tables. Its id is made from it. */
  name: string;
  title: Both;
  /** One line under the title. */
  lead: Both;
  /** One paragraph for each text. */
  text: Both<readonly string[]>;
  /** File names of pictures, the main one first. */
  pictures: readonly string[];
  at?: Spot;
};

export const pictureAddress = (drawing: string) => `/media/${drawing}.jpg`;

const paragraphs = (texts: readonly string[]) => texts.map((text) => `<p>${text}</p>`).join('');

export function page(row: PageRow, language: Language, keywords: string[] = []): PageWire {
  const [first] = row.pictures;
  return {
    Id: contentId(row.name),
    IntroductionHeadline: row.title[language],
    PageTitle: row.title[language],
    IntroductionImage: first ? pictureAddress(first) : '',
    IntroductionDescription: `<p>${row.lead[language]}</p>`,
    PageManchet: row.lead[language],
    PageText: paragraphs(row.text[language]),
    Keywords: keywords,
    LocationCategory: '',
    MediaListImages: row.pictures.map(pictureAddress),
    MediaListEventImage: [],
    MediaListMedia: [],
    ...(row.at && placement(row.at)),
  };
}
