import type { TextId } from '@/core/language/textIds';
import { useAppSelector } from '@/core/store/hooks';
import { openingHoursSelector } from '@/features/home/openingHours/openingHoursSlice';
import { useMinute } from '@/features/home/programme/useMinute';
import type { Ride } from '@/features/map/places/assembleRides';

import { isRideOpen, isVeloraOpenNow } from './openingHours';

/**
 * Returns a function that says why a ride is closed, or undefined if it is open. Updates every
 * minute.
 */
export function useRideHours() {
  useMinute();
  const parkHours = useAppSelector(openingHoursSelector.openingHours);
  const closed: TextId = isVeloraOpenNow(parkHours)
    ? 'RideQueueListRideClosed'
    : 'RideQueueListParkClosed';
  return (ride: Ride) => (isRideOpen(ride, parkHours) ? undefined : closed);
}
