import type { PageWire } from '@/server/cache/pageWire';
import type { Sent } from '@/server/records/sent';

/** The hours of one weekday: `Time` is "10.00-22.00". */
export type OpeningHourWire = Sent<{
  /** From 0 for Sunday to 6 for Saturday. */
  WeekDay: number;
  Time: string;
  Label: string;
}>;

/** Weekly hours and the dates between which they are valid, as server dates. */
export type OpeningHoursPeriodWire = Sent<{
  OpeningHourList: OpeningHourWire[];
  OpeningHoursValidFrom: string;
  OpeningHoursValidTo: string;
  ShowOpeningHoursFrom: string;
  ShowOpeningHoursTo: string;
}>;

export type RideFactWire = Sent<{ Label: string; Value: string }>;

/** A ride or a game, from the list "rides". */
export type RideWire = PageWire &
  Sent<{
    AccessAge: string;
    AccessAgeValue: number;
    AccessHealthInformation: boolean;
    AccessMinHeight: string;
    AccessMinHeightValue: number;
    AccessNotes: string;
    AccessPrice: string;
    AccessPriceValue: number;
    AccessWheelChair: boolean;
    IsGame: boolean;
    BeaconId: string;
    RideActionRate: number;
    RideSpeedRate: number;
    Facts: RideFactWire[];
    IsActive: boolean;
    BookMinutesBeforeClose: number;
    OpeningHoursPeriods: OpeningHoursPeriodWire[];
    BarcodeScannerDisabled: boolean;
  }>;

/** A shop, a stage, a toilet or another service, from the list "locations". */
export type LocationWire = PageWire & Sent<{ Section: string }>;

/** A keyword to filter places by, from the list "keywords". */
export type KeywordWire = Sent<{ Id: string; Label: string; Parent: string }>;
