import { call, put } from 'typed-redux-saga';

import { buildValues } from '@/core/config/buildConfig';
import { settingsSelector } from '@/core/config/settingsSlice';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { catchErrorAndAlert } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { alertServerError } from '@/server/requests/requestFailures';
import { callServer, ServerCallError } from '@/server/requests/serverApi';

import { assembleFreePlaces } from './assembleFreePlaces';
import { getArrivals, isOver, toServiceDay } from './bookingTime';
import type { searchTables } from './tableBookingActions';
import {
  renewTableBookingTime,
  setFoundTables,
  setTableBookingTime,
  tableBookingSelector,
  tableSearchFailed,
  tableSearchStarted,
} from './tableBookingSlice';
import type { FreeTablesWire } from './tableBookingWire';

const service = buildValues.TABLE_BOOKING_SERVICE || '/tables/availability';

/**
 * The pages with tables, and the sheet above them, which is still closing when a search for another
 * time fails at once. If a search has failed, the pages also have a button that searches again.
 */
const bookingPages: readonly string[] = [
  'FOOD_LIST_SCENE',
  'FOOD_SCENE',
  'FOOD_SELECT_TABLE_BOOKING_TIME_SCENE',
] satisfies SceneKey[];

function* findTables() {
  yield* put(tableSearchStarted());
  // The app may have been open for hours, so the selected time may have passed.
  if (isOver(yield* appSelect(tableBookingSelector.from))) yield* put(renewTableBookingTime());

  const from = yield* appSelect(tableBookingSelector.from);
  const persons = yield* appSelect(tableBookingSelector.persons);
  const token = yield* appSelect(settingsSelector.getEasyTableBookingApiToken);
  try {
    const reply = yield* call(callServer<FreeTablesWire>, service, 'get' as const, {
      headers: { Authorization: `Bearer ${token ?? ''}` },
      query: {
        Action: 'Collection_availability',
        Date: toServiceDay(from),
        Persons: persons,
        Arrival: getArrivals(from).join(','),
        Group_by: 'place',
        Return: 'json',
      },
    });
    yield* put(setFoundTables({ places: assembleFreePlaces(reply), persons, from }));
  } catch (error) {
    yield* put(tableSearchFailed());
    // A slow search ends after 30 s, and the alert could cover a ticket by then.
    if (!bookingPages.includes(navigationService.getCurrentRoute().name)) return;
    if (!(error instanceof ServerCallError)) throw error;
    yield* call(alertServerError, error.message);
  }
}

type Search = ReturnType<typeof searchTables | typeof setTableBookingTime>;

const search = catchErrorAndAlert((_: Search) => findTables(), 'Failure: search for tables');

/** Each search cancels the previous one. */
export const tableBookingSagas: SagaGroup = () => [
  takeLatest<Search>(['SEARCH_TABLES', setTableBookingTime.type], function* (action) {
    yield* call(showSpinnerBriefly, 'SEARCH_TABLES', () => search(action));
  }),
];
