import { action } from './trackingRow';

/** Choices on the map and in the lists of rides and places. */
export const mapTracking = {
  trackSelectRide: action(
    'selectRide',
    (clickedRide: string, isMap: boolean, mapInterestType?: string, inVelora?: boolean) => ({
      state: 'RideList',
      clickedRide,
      isMap,
      mapInterestType,
      inVelora,
    }),
  ),
  trackInformation: action(
    'selectInformation',
    (clickedInformation: string, isMap: boolean, mapInterestType?: string, inVelora?: boolean) => ({
      clickedInformation,
      isMap,
      mapInterestType,
      inVelora,
    }),
  ),
  trackOther: action(
    'selectOther',
    (clickedOther: string, isMap: boolean, mapInterestType?: string, inVelora?: boolean) => ({
      clickedOther,
      isMap,
      mapInterestType,
      inVelora,
    }),
  ),
  trackRestaurant: action(
    'selectRestaurant',
    (
      pageName: string,
      restaurantName: string,
      interestType?: string,
      isMap?: boolean,
      inVelora?: boolean,
    ) => ({ pageName, restaurantName, interestType, isMap, inVelora }),
  ),
  trackRideFilter: action('rideFilter', (filterChosen: string) => ({ filterChosen })),
  trackMapCategoryChange: action(
    'changeMapCategory',
    (mapCategory: string, inVelora?: boolean) => ({ mapCategory, isMap: true, inVelora }),
  ),
  trackFilterShowResults: action(
    'filter',
    (pageName: string, filterLabels: string[], inVelora?: boolean, mapCategory?: string) => ({
      pageName,
      filterLabels,
      inVelora,
      ...(mapCategory && { mapCategory }),
    }),
  ),
  trackUpsaleImpression: action(
    'upsaleImpression',
    (upsaleRideName: string, inVelora = false, isMap = false) => ({
      upsaleRideName,
      inVelora,
      isMap,
    }),
  ),
  trackUpsaleClick: action(
    'upsaleClick',
    (label: string, type: string, upsale: unknown, upsaleRideName: string, upsaleType: string) => ({
      label,
      type,
      upsale,
      upsaleRideName,
      upsaleType,
    }),
  ),
};

/** The ride queue and single-ride tickets. */
export const rideTracking = {
  trackSelectRideParticipants: action(
    'selectParticipants',
    (state: string, participantAmount: number) => ({
      state,
      participantAmount: String(participantAmount),
    }),
  ),
  trackRideCheckIn: action('checkIn', (state: string, checkInAmount: number) => ({
    state,
    checkIn: 'true',
    checkInAmount: String(checkInAmount),
  })),
  trackLeaveRide: action('leaveRide', (state: string, leaveQueueAmount: number) => ({
    state,
    leaveQueueAmount: String(leaveQueueAmount),
  })),
  trackBookRide: action('bookRide', (state: string, ridePending: boolean) => ({
    state,
    ridePending: ridePending ? 'Ja' : 'Nej',
  })),
  trackGoToQueue: action('goToQueue', (rideName: string) => ({ rideName })),
  trackSingleRideProductView: action('productView', (products: string, bookingInfo: string) => ({
    '&&products': products,
    bookingInfo,
  })),
  trackSingleRideAddToCart: action('addToCart', (products: string, bookingInfo: string) => ({
    '&&products': products,
    bookingInfo,
  })),
  trackSingleRideRemoveFromCart: action(
    'removeFromCart',
    (products: string, bookingInfo: string) => ({ '&&products': products, bookingInfo }),
  ),
  trackSingleRideShare: action('shareRideTicket', (products: string) => ({
    '&&products': products,
  })),
};
