import {
  getUTCDateFromDateObjectWithoutTime,
  type DateObjectWithoutTime,
} from '@/core/time/calendarDays';

import { inputTypeEnum, type InputDefinition } from './inputDefinition';
import type { InputModel } from './inputSlice';

/** The body of a form request: the fields, and other values that the controller needs. */
export type ServerForm = { Form: Record<string, unknown> } & Record<string, unknown>;

/** The server's field ids by the form's ids, where they differ. */
export type IdMapping = Record<string, string>;

/** Converts a field's value to the format that the server expects. */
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

/**
 * Converts a form's values to the body of a request. Fields without a definition are sent
 * unchanged.
 */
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
