import type { PageWire } from '@/server/cache/pageWire';

/** Hours of one weekday: `Time` is "10.00-22.00". */
type OpeningHourWire = {
  /** 0 for Sunday to 6 for Saturday. */
  WeekDay: number;
  Time: string;
  Label: string;
};

/** Weekly hours and the days on which they hold, as server dates. */
export type OpeningHoursPeriodWire = {
  OpeningHourList?: OpeningHourWire[];
  OpeningHoursValidFrom?: string | null;
  OpeningHoursValidTo?: string | null;
  ShowOpeningHoursFrom?: string | null;
  ShowOpeningHoursTo?: string | null;
};

/** A ride or a game, list "rides". */
export type RideWire = PageWire & {
  AccessAge?: string;
  AccessAgeValue?: number;
  AccessHealthInformation?: boolean;
  AccessMinHeight?: string;
  AccessMinHeightValue?: number;
  AccessNotes?: string;
  AccessPrice?: string;
  AccessPriceValue?: number;
  AccessWheelChair?: boolean;
  IsGame?: boolean;
  BeaconId?: string;
  RideActionRate?: number;
  RideSpeedRate?: number;
  Facts?: { Label: string; Value: string }[];
  IsActive?: boolean;
  BookMinutesBeforeClose?: number;
  OpeningHoursPeriods?: OpeningHoursPeriodWire[];
  BarcodeScannerDisabled?: boolean;
};

/** A shop, a stage, a toilet or another service, list "locations". */
export type LocationWire = PageWire & { Section?: string };

/** A word that places are filtered by, list "keywords". */
export type KeywordWire = { Id: string; Label: string; Parent: string };
