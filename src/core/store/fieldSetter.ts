import type { PayloadAction } from '@reduxjs/toolkit';

/** Makes the reducers that put their payload into one field: `setName: set('name')`. */
export const fieldSetter =
  <State extends object>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>) => {
    state[field] = payload;
  };
