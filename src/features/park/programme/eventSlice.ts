import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { EventPlace, EventRecord } from './assembleEvents';
import { getAllEventsCollapsed, getUniqueEventLocations, type EventListEvent } from './groupEvents';

type EventState = {
  events: EventRecord[];
  /** Calculated once here and not by each screen. */
  eventsCollapsed: EventListEvent[];
  eventLocations: EventPlace[];
};

const initialState: EventState = { events: [], eventsCollapsed: [], eventLocations: [] };

const slice = createSlice({
  name: 'event',
  initialState,
  reducers: {
    setEvents: (_, { payload }: PayloadAction<EventRecord[]>) => ({
      events: payload,
      eventsCollapsed: getAllEventsCollapsed(payload),
      eventLocations: getUniqueEventLocations(payload),
    }),
  },
});

export const eventReducer = slice.reducer;
export const { setEvents } = slice.actions;

export const eventSelector = {
  events: (state: AppState) => state.event.events,
  eventsCollapsed: (state: AppState) => state.event.eventsCollapsed,
  eventLocations: (state: AppState) => state.event.eventLocations,
};
