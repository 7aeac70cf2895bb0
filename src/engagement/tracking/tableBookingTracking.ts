import { action } from './trackingRow';

/** A chosen time for the statistics: how far away it is ("3 days") and the time of day ("18:15"). */
export type BookingMoment = { time: string; clock: string };

const orNone = (restaurantName?: string) => restaurantName || 'no restaurant chosen';

/** The search for a restaurant table and its result. */
export const tableBookingTracking = {
  trackTimeCTA: action(
    'timeCTA',
    (
      restaurantName: string,
      people: number,
      pageName: string,
      interestType: string | undefined,
      { time, clock }: BookingMoment,
    ) => ({ restaurantName, time, people, interestType, pageName, clock }),
  ),
  trackChoosePeople: action(
    'choosePeople',
    (
      pageName: string,
      restaurantName: string | undefined,
      people: number,
      interestType?: string,
    ) => ({
      pageName,
      restaurantName: orNone(restaurantName),
      interestType,
      people,
    }),
  ),
  trackChooseTime: action(
    'chooseTime',
    (
      pageName: string,
      restaurantName: string | undefined,
      interestType: string | undefined,
      { time, clock }: BookingMoment,
    ) => ({ pageName, restaurantName: orNone(restaurantName), interestType, time, clock }),
  ),
  trackNoAvailableTimes: action(
    'noTimeAlert',
    (
      pageName: string,
      restaurantName: string | undefined,
      interestType: string | undefined,
      { time, clock }: BookingMoment,
      people: number,
    ) => ({ pageName, restaurantName: orNone(restaurantName), interestType, time, people, clock }),
  ),
  trackRestaurantTooManyPersonsPopUp: action('restaurantpopUp', (restaurantName?: string) => ({
    restaurantName: orNone(restaurantName),
  })),
  trackRestaurantTooManyPersonsPopUpClick: action(
    'restaurantPopUpClick',
    (restaurantName: string | undefined, label: string) => ({
      restaurantName: orNone(restaurantName),
      label,
    }),
  ),
  trackRestaurantCTAClick: action(
    'restaurantCTAClick',
    (restaurantName: string | undefined, label: string) => ({
      restaurantName: orNone(restaurantName),
      label,
    }),
  ),
};
