import { useRef } from 'react';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { searchTables } from './tableBookingActions';
import { setTableBookingPersons, tableBookingSelector } from './tableBookingSlice';

export const MIN_PERSONS = 1;
const MAX_PERSONS = 10;
/** Starts the search 1 s after the last tap. */
const DEBOUNCE_MS = 1000;

export type BookingPage = {
  pageName: 'FOOD_LIST_SCENE' | 'FOOD_SCENE';
  restaurantName?: string;
  interestType?: string;
};

/** The number of persons. It changes at once; the search starts after the last tap. */
export function usePersons({ pageName, restaurantName, interestType }: BookingPage) {
  const dispatch = useAppDispatch();
  const persons = useAppSelector(tableBookingSelector.persons);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const change = (next: number) => {
    if (next > MAX_PERSONS) {
      trackingServices.trackRestaurantTooManyPersonsPopUp(restaurantName);
      dispatch(appLinkRequest(scenes.getFoodMaxPersonsPopUpScene(restaurantName)));
      return;
    }
    dispatch(setTableBookingPersons(next));
    clearTimeout(timer.current);
    // Continues when the visitor leaves the screen, because the list shows the same results.
    timer.current = setTimeout(() => {
      dispatch(searchTables());
      trackingServices.trackChoosePeople(pageName, restaurantName, next, interestType);
    }, DEBOUNCE_MS);
  };
  return { persons, change };
}
