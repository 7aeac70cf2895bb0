import { readOpeningHoursPeriod } from '@/features/park/openingHours/assembleOpeningHoursPeriods';
import {
  assemblePages,
  pageFields,
  readPageDetails,
  readTitle,
  type PageOf,
} from '@/server/cache/assembleData';
import { flag, group, list, made, number, recordOf, text, toText } from '@/server/records/readers';

import type { InterestPoint } from './interestPoint';
import type { RideFactWire, RideWire } from './placeWire';

const readFact = recordOf<RideFactWire>()({ label: text('Label', ''), value: text('Value', '') });

export const readRide = recordOf<RideWire>()({
  ...pageFields,
  details: group(readPageDetails),
  accessAge: text('AccessAge'),
  accessAgeValue: number('AccessAgeValue'),
  accessHealthInformation: flag('AccessHealthInformation'),
  accessMinHeight: text('AccessMinHeight'),
  accessMinHeightValue: number('AccessMinHeightValue'),
  accessNotes: text('AccessNotes'),
  accessPrice: text('AccessPrice'),
  accessPriceValue: number('AccessPriceValue'),
  accessWheelChair: flag('AccessWheelChair'),
  isGame: flag('IsGame', false),
  rideBeaconId: text('BeaconId'),
  rideActionRate: number('RideActionRate'),
  rideSpeedRate: number('RideSpeedRate'),
  /** Used for sorting: "The Tower" is listed under T for tower. */
  sortTitle: made((wire: RideWire) => readTitle(wire)?.replace(/^the /i, ''), toText),
  facts: list('Facts', readFact),
  isActive: flag('IsActive', false),
  BookMinutesBeforeClose: number('BookMinutesBeforeClose'),
  OpeningHoursPeriods: list('OpeningHoursPeriods', readOpeningHoursPeriod),
  barcodeScannerDisabled: flag('BarcodeScannerDisabled'),
});

/** A ride or a game in the park. */
export type Ride = PageOf<typeof readRide> & Pick<InterestPoint, 'distanceToUser'>;

export const assembleRides = assemblePages(readRide);
