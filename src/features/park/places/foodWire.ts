import type { PageWire } from '@/server/cache/pageWire';
import type { Sent } from '@/server/records/sent';

import type { OpeningHoursPeriodWire } from './placeWire';

export type MenuItemWire = Sent<{ Text: string; FoodMenuId: string }>;

/** A restaurant, from the list "food". The eight lists at the end contain ids of categories. */
export type FoodWire = PageWire &
  Sent<{
    /** A link to the restaurant's own booking system. */
    Booking: string;
    Email: string;
    Phone: string;
    SmileyLink: string;
    Website: string;
    EasyTableBookingPlaceToken: string;
    OpeningHoursPeriods: OpeningHoursPeriodWire[];
    MenuItems: MenuItemWire[];
    BusinessCategories: string[];
    DiscountCategories: string[];
    FoodCategories: string[];
    KitchenCategories: string[];
    NumberOfPeople: string[];
    PriceCategories: string[];
    PrivateCategories: string[];
    SpecialConditions: string[];
  }>;

/** A category of restaurants, from the list "foodCategories". */
export type FoodCategoryWire = Sent<{
  Id: string;
  ImageUrl: string;
  IsGroup: boolean;
  Label: string;
  Link: string;
  ParentId: string;
}>;
