import { useEffect, useRef, useState } from 'react';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { setTableBookingPersons, tableBookingSelector } from './tableBookingSlice';

export const FEWEST = 1;
const MOST = 10;
/** Nobody wants to wait for a search between two taps. */
const QUIET = 1000;

export type BookingPage = {
  pageName: 'FOOD_LIST_SCENE' | 'FOOD_SCENE';
  restaurantName?: string;
  interestType?: string;
};

/** The size of the party: it shows at once, and counts once the visitor has stopped tapping. */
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
    if (next > MOST) {
      trackingServices.trackRestaurantTooManyPersonsPopUp(restaurantName);
      dispatch(appLinkRequest(scenes.getFoodMaxPersonsPopUpScene(restaurantName)));
      return;
    }
    setPicked(next);
    clearTimeout(timer.current);
    // It goes on when the visitor leaves: the choice was made.
    timer.current = setTimeout(() => {
      setPicked(undefined);
      if (next !== latest.current) dispatch(setTableBookingPersons(next));
      trackingServices.trackChoosePeople(pageName, restaurantName, next, interestType);
    }, QUIET);
  };
  return { persons, change };
}
