import { useAppSelector } from '../../core/app/hooks';
import type { TextId } from '../../core/language/textIds';
import { openingHoursSelector } from '../../home/openingHours/openingHoursSlice';
import { useMinute } from '../../home/programme/useMinute';
import type { Ride } from '../places/assembleRides';

import { isRideOpen, isVeloraOpenNow } from './openingHours';

/** Tells why a ride is closed, and nothing for one that is open. It looks again every minute. */
export function useRideHours() {
  useMinute();
  const parkHours = useAppSelector(openingHoursSelector.openingHours);
  const closed: TextId = isVeloraOpenNow(parkHours)
    ? 'RideQueueListRideClosed'
    : 'RideQueueListParkClosed';
  return (ride: Ride) => (isRideOpen(ride, parkHours) ? undefined : closed);
}
