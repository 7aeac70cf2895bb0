import type { AppState } from '@/core/store/appState';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { rideSelector } from '@/features/park/places/rideSlice';
import { productsSelector } from '@/features/park/products/productsSlice';

import { SINGLE_RIDE } from './ticketGroups';

/** The ride has no scanner: the user swipes to use the ticket, which has no code. */
export const isTicketSwiped =
  ({ displayGroup, plu }: Pick<ProfileTicket, 'displayGroup' | 'plu'>) =>
  (state: AppState) => {
    if (displayGroup !== SINGLE_RIDE) return false;
    const rideId = productsSelector.getProductByPlu(plu)(state)?.rideId;
    const ride = rideId ? rideSelector.getRide(state, rideId) : undefined;
    return Boolean(ride?.barcodeScannerDisabled);
  };
