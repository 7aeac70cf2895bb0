import type { PageWire } from '@/server/cache/pageWire';

/** One show; the times are server dates. */
export type ShowTimeWire = {
  EventTimeStart?: string | null;
  EventTimeEnd?: string | null;
  EventComment?: string;
};

export type EventPlaceWire = {
  Id: string;
  IsOutsideOfVelora?: boolean;
  Name: string;
  LocationLatitude?: string;
  LocationLongitude?: string;
};

/** One event of the programme, list "events". */
export type EventWire = PageWire & {
  Programme?: string;
  Actors?: string;
  EventUrl?: string;
  EventImportant?: string;
  EventPrice1Title?: string;
  EventPrice1Comment?: string;
  EventPrice1Url?: string;
  EventPrice1Lowest?: string;
  EventPrice1Highest?: string;
  EventPeriodTextComment?: string;
  EventPeriodStartDate?: string | null;
  EventPeriodStopDate?: string | null;
  IsEventConcept?: boolean;
  ShowTimes?: ShowTimeWire[];
  Location?: EventPlaceWire[];
};
