import type { PayloadAction } from '@reduxjs/toolkit';

/** Creates a reducer that sets one field to the payload: `setName: set('name')`. */
export const fieldSetter =
  <State extends object>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>) => {
    state[field] = payload;
  };
