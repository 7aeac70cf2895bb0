import type { Sent } from '@/server/records/sent';

/** A time at which a table is available. */
export type FreeTableWire = Sent<{
  /** "18:15" */
  time: string;
  available: number;
  /** The page for booking this table. */
  confirm_page: string;
}>;

/** A restaurant in the answer of the booking service. */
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
  /** The booking page of the restaurant, without a selected time. */
  booking_page: string;
  booking_image: string;
  available_times: FreeTableWire[];
  /** If missing or 0, each time has its own booking page. Null counts as a type. */
  bookingtypes_online: number;
}>;

export type FreeTablesWire = Sent<{ available_places: BookingPlaceWire[] }>;
