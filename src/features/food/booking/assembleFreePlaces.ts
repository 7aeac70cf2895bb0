import { list, made, number, readList, recordOf, text, toNumber } from '@/server/records/readers';

import type { BookingPlaceWire, FreeTablesWire, FreeTableWire } from './tableBookingWire';

const readTime = recordOf<FreeTableWire>()({
  time: text('time', ''),
  available: number('available', 0),
  /** The page for booking this table. */
  confirmPage: text('confirm_page'),
});

const readPlace = recordOf<BookingPlaceWire>()({
  placeToken: text('place_token', ''),
  placeName: text('place_name', ''),
  phone: text('phone'),
  email: text('email'),
  address: text('address'),
  zipcode: text('zipcode'),
  city: text('city'),
  countryCode: text('country_code'),
  personsMin: number('persons_min', 1),
  personsMax: number('persons_max'),
  bookingPage: text('booking_page'),
  bookingImage: text('booking_image'),
  availableTimes: list('available_times', readTime),
  /** All times have the booking page of the restaurant, not pages of their own. */
  hasSharedPage: made(
    ({ bookingtypes_online: type }: BookingPlaceWire) => type === null || Boolean(toNumber(type)),
  ),
});

/** A restaurant in the booking service, with the times at which tables are available. */
export type FreePlace = ReturnType<typeof readPlace>;

/**
 * Returns each restaurant once. Throws an error if the service refused the search, or sent no list.
 * The service's own message is not included, because it may contain our access token.
 */
export function assembleFreePlaces(reply: FreeTablesWire | null | undefined): FreePlace[] {
  if (!reply || 'error' in reply || !Array.isArray(reply.available_places)) {
    throw new Error('The booking service refused the search');
  }
  const places = readList(reply.available_places, readPlace);
  const tokens = places.map(({ placeToken }) => placeToken);
  return places.filter(({ placeToken }, index) => tokens.indexOf(placeToken) === index);
}
