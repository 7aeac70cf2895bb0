import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { TicketStatusEnum } from '@/features/member/profile/profileTypes';

import type { RideTicketDetails } from './assembleRideTicket';

/** Latest state of single ride tickets by ticket number. Newer than the data in the profile. */
const slice = createSlice({
  name: 'rideTickets',
  initialState: {} as Partial<Record<string, RideTicketDetails>>,
  reducers: {
    setRideTicketDetails: (
      state,
      { payload }: PayloadAction<{ visualId: string; details: RideTicketDetails }>,
    ) => {
      state[payload.visualId] = payload.details;
    },
  },
  extraReducers: (builder) => void builder.addCase(memberLeft, () => ({})),
});

export const rideTicketsReducer = slice.reducer;
export const { setRideTicketDetails } = slice.actions;

const getRideTicket = ({ rideTickets }: AppState, visualId: string) => rideTickets[visualId];

export const rideTicketSelector = {
  getRideTicket,
  isRideTicketUsed: (state: AppState, visualId: string) =>
    getRideTicket(state, visualId)?.status === TicketStatusEnum.FullyOrPartiallyUsed,
  getInitialUseDate: (state: AppState, visualId: string) =>
    getRideTicket(state, visualId)?.initialUseDate,
};
