import { ensureIsDateObjectWithoutTime } from '@/core/time/calendarDays';
import { decodeEntities } from '@/platform/decodeEntities';
import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';
import type { InputDefinition } from '@/server/forms/inputDefinition';
import type { InputModel } from '@/server/forms/inputSlice';
import type { InputWire } from '@/server/forms/inputWire';

export type StoredInput = InputDefinition & { id: string };

const toPlainText = (html = '') => decodeEntities(html.replace(/<[^>]*>/g, ''));

/** The strict password of a sign-up and the plain one of a login are both called "Password". */
const ownId = ({ InputId, RegExClient }: InputWire) =>
  InputId === 'Password' && RegExClient ? 'PasswordStrict' : InputId;

export const assembleInputs = (answer: ListWire<InputWire>, stored: StoredInput[]) =>
  assembleData(answer, stored, (record, wire): StoredInput => {
    const { Id, InputType, MinDateValues, MaxDateValues, DefaultDateValues, ...fields } = wire;
    return {
      ...record,
      ...fields,
      id: Id,
      InputId: ownId(wire),
      Type: InputType,
      Label: toPlainText(wire.Label),
      Options: (wire.Options ?? []).map(({ Title, Value, ImageUrl }) => ({
        Title,
        Value,
        ImageUrl,
      })),
      MinDate: ensureIsDateObjectWithoutTime(MinDateValues),
      MaxDate: ensureIsDateObjectWithoutTime(MaxDateValues),
      DefaultDate: ensureIsDateObjectWithoutTime(DefaultDateValues),
    };
  });

/** Of two definitions with one id, the later counts. */
export const inputsToDict = (inputs: StoredInput[]): InputModel =>
  Object.fromEntries(inputs.map((input) => [input.InputId, input]));
