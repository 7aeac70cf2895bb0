import type { Sent } from '@/server/records/sent';

/**
 * A campaign in the home tab, from the list "frontpageCampaign". Also used for the intro of an
 * experience.
 */
export type CampaignWire = Sent<{
  Id: string;
  Hint: string;
  Title: string;
  SubTitle: string;
  Image: string;
  Link: string;
  /** HTML. */
  IntroductionText: string;
  Location: string;
  /** HTML. */
  MainText: string;
  ButtonText: string;
  HideButton: boolean;
  SortOrder: number;
}>;

/** A tile of the experience carousel, from the list "inAppExperiences". */
export type InAppExperienceWire = Sent<{
  Id: string;
  Title: string;
  Image: string;
  Link: string;
  Icon: string;
  IntroScene: CampaignWire;
}>;

/** A shortcut in the header of the home tab, from the list "frontpageDiamonds". */
export type FrontpageDiamondWire = Sent<{
  Id: string;
  TypeText: 'Generic' | 'RideScene' | 'FoodScene';
  Title: string;
  Icon: string;
  Link: string;
  ShowNewLabel: boolean;
  NewLabelText: string;
}>;

/** The park's opening hours on one day, from the list "openingHours". */
export type OpeningHoursWire = Sent<{
  Id: string;
  FromHour: number | string;
  FromMinute: number | string;
  UntilHour: number | string;
  UntilMinute: number | string;
  /** Year, month and day, joined by hyphens. */
  Date: string;
}>;
