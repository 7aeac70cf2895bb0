import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';

import type { InputDefinition } from './inputDefinition';

/** The fields of the server's forms, by `InputId`. */
export type InputModel = Record<string, InputDefinition>;

const slice = createSlice({
  name: 'input',
  initialState: {} as InputModel,
  reducers: {
    /** Adds definitions and keeps the others. */
    addInput: (state, { payload }: PayloadAction<InputModel>) => ({ ...state, ...payload }),
  },
});

export const inputReducer = slice.reducer;
export const { addInput } = slice.actions;

/** The initial values of a form's fields. */
const mapInitialValues = (fields: readonly string[], inputModel: InputModel) =>
  Object.fromEntries(
    fields
      .filter((field) => inputModel[field])
      .map((field) => [field, inputModel[field]?.Value ?? '']),
  );

const inputModel = (state: AppState) => state.input;

const inputModelWithDefaultValues = createAppSelector(
  [inputModel, (_state: AppState, fields: readonly string[]) => fields],
  (model, fields) => ({ inputModel: model, defaultValues: mapInitialValues(fields, model) }),
);

/** The scanned number of the card that is being added. */
const cardNumber = ({ addPass }: AppState) => addPass.visualId ?? '';

export const inputSelector = {
  inputModel,
  /** The definitions and initial values of a form's fields: `(state, ['Email', 'Password'])`. */
  inputModelWithDefaultValues,
  /** The same, with the number of the card that is being added. */
  inputModelWithDefaultValuesVisualId: createAppSelector(
    [inputModelWithDefaultValues, cardNumber],
    ({ defaultValues, ...form }, VisualId) => ({
      ...form,
      defaultValues: { ...defaultValues, VisualId },
    }),
  ),
};
