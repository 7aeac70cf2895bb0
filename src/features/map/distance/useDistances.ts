import type { Action } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { useEffect } from 'react';

import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { showSelector } from '@/features/map/map/categoryToShowSlice';
import { Categories, type Category } from '@/features/park/places/categories';
import { foodSelector, setFoods } from '@/features/park/places/foodSlice';
import type { InterestPoint } from '@/features/park/places/interestPoint';
import { locationSelector, setLocations } from '@/features/park/places/locationSlice';
import { rideSelector, setRides } from '@/features/park/places/rideSlice';
import type { Position } from '@/platform/position.types';

import { getDistanceToInterestPointsFromUser } from './getDistances';

type PlaceList = {
  places: (state: AppState) => readonly InterestPoint[];
  /** The action that stores the places with new distances; undefined when none has changed. */
  measure: (state: readonly InterestPoint[], from: Position | null) => Action | undefined;
};

const createPlaceList = <Place extends InterestPoint>(
  places: (state: AppState) => Place[],
  put: (places: Place[]) => Action,
): PlaceList => ({
  places,
  measure: (list, from) => {
    const next = getDistanceToInterestPointsFromUser(list as Place[], from);
    return isEqual(next, list) ? undefined : put(next);
  },
});

const locations = createPlaceList(locationSelector.locations, setLocations);

const lists: Partial<Record<Category, PlaceList>> = {
  [Categories.RIDES]: createPlaceList(rideSelector.rides, setRides),
  [Categories.FOOD_AND_DRINK]: createPlaceList(foodSelector.foods, setFoods),
  [Categories.SERVICE]: locations,
  [Categories.SCENES]: locations,
};

const noPlaces: InterestPoint[] = [];

/**
 * Stores how far each place of the shown category is from the visitor. Runs again for a new
 * position, another category and reloaded places. `null` clears the distances; `undefined` changes
 * nothing.
 */
export function useDistances(from: Position | null | undefined) {
  const dispatch = useAppDispatch();
  const list = lists[useAppSelector(showSelector.categories)];
  const places = useAppSelector(list?.places ?? (() => noPlaces));
  useEffect(() => {
    const action = from === undefined ? undefined : list?.measure(places, from);
    if (action) dispatch(action);
  }, [dispatch, list, places, from]);
}
