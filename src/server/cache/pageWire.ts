import type { Sent } from '@/server/records/sent';

/** One list in the server's reply. Lists that have not changed are left out. */
export type ListWire<RecordWire> = {
  Data?: (RecordWire | null)[] | null;
  /** A server date. */
  LastUpdatedUtc?: string | null;
};

type PlacementWire = Sent<{
  IsOutsideOfVelora: boolean;
  /** Degrees as decimal texts; empty without a place. */
  LocationLatitude: string;
  LocationLongitude: string;
}>;

/** The fields of all content pages: rides, restaurants, locations and events. */
export type PageWire = Sent<{
  Id: string;
  IntroductionImage: string;
  IntroductionHeadline: string;
  PageTitle: string;
  Placement: PlacementWire;
  Keywords: string[];
  LocationCategory: string;
  MediaListImages: string[];
  MediaListEventImage: string[];
  MediaListMedia: string[];
  /** HTML. */
  IntroductionDescription: string;
  IntroductionDescriptionSecondaryHeadline: string;
  IntroductionDescriptionSecondary: string;
  IntroductionLinkAlternative: string;
  IntroductionLinkExtra: string;
  IntroductionLinkExtra2: string;
  IntroductionShowAsText: string;
  IntroductionShowAsTextHighlight: string;
  PageSubtitle: string;
  PageManchet: string;
  /** HTML. */
  PageText: string;
}>;
