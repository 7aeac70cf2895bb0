import type { TextId } from '@/core/language/textIds';
import type { Ride } from '@/features/park/places/assembleRides';

import { isRideOpen, isVeloraOpenNow } from './openingHours';
import { useOpeningHours } from './useOpeningHours';

/**
 * Returns a function that says why a ride is closed, or undefined if it is open. Updates every
 * minute.
 */
export function useRideHours() {
  const { today: parkHours } = useOpeningHours();
  const closed: TextId = isVeloraOpenNow(parkHours)
    ? 'RideQueueListRideClosed'
    : 'RideQueueListParkClosed';
  return (ride: Ride) => (isRideOpen(ride, parkHours) ? undefined : closed);
}
