import { assembleData, assemblePage, assemblePageDetails } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { InterestPoint } from './interestPoint';
import type { LocationWire } from './placeWire';

const assembleLocation = (known: { key?: number }, wire: LocationWire) => ({
  ...assemblePage(known, wire),
  details: assemblePageDetails(wire),
  section: wire.Section,
});

/** A shop, a toilet, a stage, an entrance: every place that is neither ride nor food. */
export type ParkLocation = ReturnType<typeof assembleLocation> &
  Pick<InterestPoint, 'distanceToUser'>;

export const assembleLocations = (answer: ListWire<LocationWire>, stored: ParkLocation[]) =>
  assembleData(answer, stored, assembleLocation);
