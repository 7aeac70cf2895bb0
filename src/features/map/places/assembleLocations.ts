import {
  assemblePages,
  pageFields,
  readPageDetails,
  type PageOf,
} from '@/server/cache/assembleData';
import { group, recordOf, text } from '@/server/records/readers';

import type { InterestPoint } from './interestPoint';
import type { LocationWire } from './placeWire';

export const readLocation = recordOf<LocationWire>()({
  ...pageFields,
  details: group(readPageDetails),
  section: text('Section'),
});

/** A shop, a toilet, a stage, an entrance: every place that is neither ride nor food. */
export type ParkLocation = PageOf<typeof readLocation> & Pick<InterestPoint, 'distanceToUser'>;

export const assembleLocations = assemblePages(readLocation);
