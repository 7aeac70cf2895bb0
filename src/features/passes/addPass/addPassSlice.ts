import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { fieldSetter } from '@/core/store/fieldSetter';

/** How the user enters the card number. Tracking reports these values. */
const ADD_PASS_FLOW_TYPE = { SCAN: 'scan', INPUT: 'input' } as const;

type FlowType = (typeof ADD_PASS_FLOW_TYPE)[keyof typeof ADD_PASS_FLOW_TYPE];

const initialState = {
  type: ADD_PASS_FLOW_TYPE.SCAN as FlowType,
  /** The scanned card number. */
  visualId: null as string | null,
  kind: null as string | null,
  firstName: null as string | null,
  /** The user has to enter a first name. */
  hasFirstName: true,
  /** The card just registered on this phone has no email address. */
  noEmail: null as boolean | null,
};

type State = typeof initialState;

const set = fieldSetter<State>();

/** The card that is being added. */
const slice = createSlice({
  name: 'addPass',
  initialState,
  reducers: {
    /** Clears the data. Payload: true if the card will be scanned, false if typed in. */
    addPassResetFlow: (_, { payload }: PayloadAction<boolean>) => ({
      ...initialState,
      type: payload ? ADD_PASS_FLOW_TYPE.SCAN : ADD_PASS_FLOW_TYPE.INPUT,
    }),
    addPassSetVisualId: set('visualId'),
    addPassSetKind: set('kind'),
    addPassSetFirstName: set('firstName'),
    addPassSetHasFirstName: set('hasFirstName'),
    addPassSetNoEmail: set('noEmail'),
  },
  extraReducers: (builder) => void builder.addCase(memberLeft, () => initialState),
});

export const addPassReducer = slice.reducer;
export const { addPassResetFlow, addPassSetVisualId, addPassSetFirstName, addPassSetNoEmail } =
  slice.actions;

export const addPassSelector = {
  flow: ({ addPass }: AppState) => addPass,
  visualId: ({ addPass }: AppState) => addPass.visualId,
  firstName: ({ addPass }: AppState) => addPass.firstName,
  kind: ({ addPass }: AppState) => addPass.kind,
};
