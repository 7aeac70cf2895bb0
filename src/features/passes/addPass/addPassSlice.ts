import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { fieldSetter } from '@/core/store/fieldSetter';

/** How the number of the card gets into the app; tracking reports the same words. */
export const ADD_PASS_FLOW_TYPE = { SCAN: 'scan', INPUT: 'input' } as const;

type FlowType = (typeof ADD_PASS_FLOW_TYPE)[keyof typeof ADD_PASS_FLOW_TYPE];

const initialState = {
  type: ADD_PASS_FLOW_TYPE.SCAN as FlowType,
  /** The number that the scanner has read. */
  visualId: null as string | null,
  kind: null as string | null,
  firstName: null as string | null,
  /** A first name is asked for. */
  hasFirstName: true,
  /** The card that was just registered on the phone has no e-mail. */
  noEmail: null as boolean | null,
};

type State = typeof initialState;

const set = fieldSetter<State>();

/** The card that is being added. */
const slice = createSlice({
  name: 'addPass',
  initialState,
  reducers: {
    /** Starts anew; true for a card that will be scanned. */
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
export const {
  addPassResetFlow,
  addPassSetVisualId,
  addPassSetKind,
  addPassSetFirstName,
  addPassSetHasFirstName,
  addPassSetNoEmail,
} = slice.actions;

export const addPassSelector = {
  flow: ({ addPass }: AppState) => addPass,
  visualId: ({ addPass }: AppState) => addPass.visualId,
  firstName: ({ addPass }: AppState) => addPass.firstName,
  kind: ({ addPass }: AppState) => addPass.kind,
};
