import { assembleInputs, inputsToDict } from '@/app/dataTypes/assembleInputs';

import { convertToServerForm } from './serverForms';

const wire = (InputId: string, InputType: number, fields = {}) => ({
  Id: `${InputId}-${JSON.stringify(fields)}`,
  InputId,
  InputType,
  ...fields,
});

const inputModel = inputsToDict(
  assembleInputs(
    {
      LastUpdatedUtc: '/Date(0)/',
      Data: [
        wire('Email', 0, { IsEmail: true, Label: '<b>Din e&ndash;mail</b> &amp; navn' }),
        wire('Password', 0),
        wire('Password', 0, { RegExClient: '[0-9]' }),
        wire('Birthday', 7, { DefaultDateValues: { Year: 2000, Month: 3, Day: 1 } }),
        wire('Country', 3),
      ],
    },
    [],
  ),
);

test('the server’s fields are converted to definitions by id, with plain labels and both passwords', () => {
  expect(Object.keys(inputModel).sort()).toEqual(
    ['Birthday', 'Country', 'Email', 'Password', 'PasswordStrict'].sort(),
  );
  expect(inputModel['Email']?.Label).toBe('Din e–mail & navn');
  expect(inputModel['Birthday']?.DefaultDate).toEqual({ year: 2000, month: 3, date: 1 });
});

test('a form is sent in the server’s format', () => {
  const idMapping = { Email: 'LoginFormEmail', PasswordStrict: 'Password' };
  const values = {
    Email: ' Anna@Velora.test ',
    PasswordStrict: undefined,
    Birthday: { year: 2000, month: 3, date: 1 },
    Country: 'DK',
    Unknown: ' as it is ',
  };
  expect(convertToServerForm(values, inputModel, idMapping, { HasAccepted: true })).toEqual({
    Form: {
      LoginFormEmail: 'anna@velora.test',
      Password: '',
      Birthday: '2000-03-01T00:00:00.000Z',
      Country: 'DK',
      Unknown: ' as it is ',
    },
    HasAccepted: true,
  });
});
