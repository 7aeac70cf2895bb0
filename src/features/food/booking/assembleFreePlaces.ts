import type { BookingPlaceWire, FreeTablesWire } from './tableBookingWire';

const toPlace = (wire: BookingPlaceWire) => ({
  placeToken: wire.place_token,
  placeName: wire.place_name,
  phone: wire.phone,
  email: wire.email,
  address: wire.address,
  zipcode: wire.zipcode,
  city: wire.city,
  countryCode: wire.country_code,
  personsMin: wire.persons_min,
  personsMax: wire.persons_max,
  bookingPage: wire.booking_page,
  bookingImage: wire.booking_image,
  availableTimes: wire.available_times.map((free) => ({
    time: free.time,
    available: free.available,
    confirmPage: free.confirm_page,
  })),
  bookingType: wire.bookingtypes_online,
});

/** A place of the booking service, with the times at which it has tables. */
export type FreePlace = ReturnType<typeof toPlace>;

/** Throws on a reply that holds no places. What the service says of it may repeat our token. */
export function assembleFreePlaces(reply: FreeTablesWire): FreePlace[] {
  if ('error' in reply) throw new Error('The booking service refused the search');
  return reply.available_places.map(toPlace);
}
