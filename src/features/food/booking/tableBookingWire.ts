import type { Sent } from '@/server/records/sent';

/** A time at which a place has a table. */
export type FreeTableWire = Sent<{
  /** "18:15" */
  time: string;
  available: number;
  /** Where this very table is booked. */
  confirm_page: string;
}>;

/** A place as the booking service answers with it. */
export type BookingPlaceWire = Sent<{
  place_token: string;
  place_name: string;
  phone: string;
  email: string;
  address: string;
  zipcode: string;
  city: string;
  country_code: string;
  persons_min: number;
  persons_max: number;
  /** Where a visitor starts from the beginning. */
  booking_page: string;
  booking_image: string;
  available_times: FreeTableWire[];
  /** Without one, or with 0, each time is booked on its own page. */
  bookingtypes_online: number;
}>;

export type FreeTablesWire = Sent<{ available_places: BookingPlaceWire[] }>;
