import type { PageWire } from '@/server/cache/pageWire';
import type { Sent } from '@/server/records/sent';

/** One show; the times are server dates. */
export type ShowTimeWire = Sent<{
  EventTimeStart: string;
  EventTimeEnd: string;
  EventComment: string;
}>;

export type EventPlaceWire = Sent<{
  Id: string;
  IsOutsideOfVelora: boolean;
  Name: string;
  LocationLatitude: string;
  LocationLongitude: string;
}>;

/** One event of the programme, from the list "events". */
export type EventWire = PageWire &
  Sent<{
    Programme: string;
    Actors: string;
    EventUrl: string;
    EventImportant: string;
    EventPrice1Title: string;
    EventPrice1Comment: string;
    EventPrice1Url: string;
    EventPrice1Lowest: string;
    EventPrice1Highest: string;
    EventPeriodTextComment: string;
    EventPeriodStartDate: string;
    EventPeriodStopDate: string;
    IsEventConcept: boolean;
    ShowTimes: ShowTimeWire[];
    Location: EventPlaceWire[];
  }>;
