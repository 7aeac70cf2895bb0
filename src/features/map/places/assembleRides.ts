import { assembleData, assemblePage, assemblePageDetails } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import { assembleOpeningHoursPeriods } from './assembleOpeningHoursPeriods';
import type { InterestPoint } from './interestPoint';
import type { RideWire } from './placeWire';

const assembleRide = (known: { key?: number }, wire: RideWire) => ({
  ...assemblePage(known, wire),
  details: assemblePageDetails(wire),
  accessAge: wire.AccessAge,
  accessAgeValue: wire.AccessAgeValue,
  accessHealthInformation: wire.AccessHealthInformation,
  accessMinHeight: wire.AccessMinHeight,
  accessMinHeightValue: wire.AccessMinHeightValue,
  accessNotes: wire.AccessNotes,
  accessPrice: wire.AccessPrice,
  accessPriceValue: wire.AccessPriceValue,
  accessWheelChair: wire.AccessWheelChair,
  isGame: wire.IsGame ?? false,
  rideBeaconId: wire.BeaconId,
  rideActionRate: wire.RideActionRate,
  rideSpeedRate: wire.RideSpeedRate,
  /** "The Tower" stands under T for tower. */
  sortTitle: wire.IntroductionHeadline?.replace(/^the /i, ''),
  facts: (wire.Facts ?? []).map(({ Label, Value }) => ({ label: Label, value: Value })),
  isActive: wire.IsActive ?? false,
  BookMinutesBeforeClose: wire.BookMinutesBeforeClose,
  OpeningHoursPeriods: assembleOpeningHoursPeriods(wire.OpeningHoursPeriods),
  barcodeScannerDisabled: wire.BarcodeScannerDisabled,
});

/** A ride or a game of the park. */
export type Ride = ReturnType<typeof assembleRide> & Pick<InterestPoint, 'distanceToUser'>;

export const assembleRides = (answer: ListWire<RideWire>, stored: Ride[]) =>
  assembleData(answer, stored, assembleRide);
