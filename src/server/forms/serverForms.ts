import {
  getUTCDateFromDateObjectWithoutTime,
  type DateObjectWithoutTime,
} from '@/core/time/calendarDays';

import { inputTypeEnum, type InputDefinition } from './inputDefinition';
import type { InputModel } from './inputSlice';

/** The body of a form request: the fields, and beside them whatever else the controller asks for. */
export type ServerForm = { Form: Record<string, unknown> } & Record<string, unknown>;

/** Field ids of a form to those of the server, where they differ. */
export type IdMapping = Record<string, string>;

/** A field's value in the form in which the server reads it. */
function toServerValue(value: unknown, { Type, IsEmail }: InputDefinition): unknown {
  const control = inputTypeEnum[Type];
  if (control === 'Text' || control === 'Textarea') {
    const text = String(value ?? '').trim();
    return IsEmail ? text.toLowerCase() : text;
  }
  if (control === 'DatePickerNative' && value) {
    return getUTCDateFromDateObjectWithoutTime(value as DateObjectWithoutTime)?.toISOString();
  }
  return value;
}

/** Turns what was typed into the body of a request; a field without a definition goes as it is. */
export function convertToServerForm(
  values: Record<string, unknown>,
  inputModel: InputModel,
  idMapping: IdMapping = {},
  extraFields: Record<string, unknown> = {},
): ServerForm {
  const fields = Object.entries(values).map(([id, value]) => {
    const definition = inputModel[id];
    return [idMapping[id] ?? id, definition ? toServerValue(value, definition) : value];
  });
  return { Form: Object.fromEntries(fields) as Record<string, unknown>, ...extraFields };
}
