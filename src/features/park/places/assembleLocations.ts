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

/** A place that is neither a ride nor a restaurant: a shop, a toilet, a stage, an entrance. */
export type ParkLocation = PageOf<typeof readLocation> & Pick<InterestPoint, 'distanceToUser'>;

export const assembleLocations = assemblePages(readLocation);
