import type { OpeningHoursPeriodWire } from '@/features/map/places/placeWire';
import type { PageWire } from '@/server/cache/pageWire';
import type { Sent } from '@/server/records/sent';

export type MenuItemWire = Sent<{ Text: string; FoodMenuId: string }>;

/** A place to eat, list "food". The eight lists at the end hold ids of categories. */
export type FoodWire = PageWire &
  Sent<{
    /** A link to a booking system of the place's own. */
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

/** What places to eat are grouped by, list "foodCategories". */
export type FoodCategoryWire = Sent<{
  Id: string;
  ImageUrl: string;
  IsGroup: boolean;
  Label: string;
  Link: string;
  ParentId: string;
}>;
