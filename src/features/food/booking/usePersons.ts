import { useEffect, useRef, useState } from 'react';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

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

/** The number of persons. It changes on screen at once and is stored after the last tap. */
export function usePersons({ pageName, restaurantName, interestType }: BookingPage) {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(tableBookingSelector.persons);
  const [picked, setPicked] = useState<number>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef(stored);
  useEffect(() => {
    latest.current = stored;
  });

  const persons = picked ?? stored;
  const change = (next: number) => {
    if (next > MAX_PERSONS) {
      trackingServices.trackRestaurantTooManyPersonsPopUp(restaurantName);
      dispatch(appLinkRequest(scenes.getFoodMaxPersonsPopUpScene(restaurantName)));
      return;
    }
    setPicked(next);
    clearTimeout(timer.current);
    // Continues when the visitor leaves the screen, so that the choice is not lost.
    timer.current = setTimeout(() => {
      setPicked(undefined);
      if (next !== latest.current) dispatch(setTableBookingPersons(next));
      trackingServices.trackChoosePeople(pageName, restaurantName, next, interestType);
    }, DEBOUNCE_MS);
  };
  return { persons, change };
}
