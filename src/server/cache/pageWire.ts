import type { Sent } from '@/server/records/sent';

/** What the server sends of one list; a list that has not changed is left out of the reply. */
export type ListWire<RecordWire> = {
  Data?: (RecordWire | null)[] | null;
  /** A server date. */
  LastUpdatedUtc?: string | null;
};

type PlacementWire = Sent<{
  IsOutsideOfVelora: boolean;
  /** Degrees as decimal texts; empty where there is no place. */
  LocationLatitude: string;
  LocationLongitude: string;
}>;

/** The fields that every content page shares: rides, places to eat, locations and events. */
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
