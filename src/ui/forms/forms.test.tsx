import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { Animated } from 'react-native';

import { createTestApp } from '@/app/testApp';
import { danishTexts } from '@/core/language/danishTexts';
import { addSpinnerWithId, removeSpinnerWithId } from '@/core/sagas/spinnersSlice';
import { keyboard } from '@/platform/keyboard';
import { speech } from '@/platform/speech';
import type { InputDefinition } from '@/server/forms/inputDefinition';
import { Button } from '@/ui/buttons/Button';

import { ControlledInput } from './ControlledInput';
import { FormFields } from './FormFields';
import { InputError } from './InputError';
import { useSubmit } from './useSubmit';

const [TEXT, DATE] = [0, 7];

const definitions: InputDefinition[] = [
  {
    InputId: 'Email',
    Type: TEXT,
    Label: 'E-mail',
    IsEmail: true,
    // Only for the server: the app checks e-mail addresses with its own pattern.
    RegExClient: '^never$',
    RequiredErrorMessage: 'Skriv din e-mail',
    ErrorMessage: 'Tjek din e-mail',
  },
  {
    InputId: 'PasswordStrict',
    Type: TEXT,
    Label: 'Ny adgangskode',
    IsPassword: true,
    MinLength: 6,
    RegExClient: '[0-9]',
    MinLengthErrorMessage: 'Mindst 6 tegn',
    RegExError: 'Mindst ét tal',
  },
  { InputId: 'FirstName', Type: TEXT, Label: 'Fornavn', RequiredErrorMessage: 'Skriv dit navn' },
  { InputId: 'Birthday', Type: DATE, Label: 'Fødselsdag' },
  {
    InputId: 'ZipCode',
    Type: TEXT,
    Label: 'Postnummer',
    RegExClient: '^[0-9]{4}$',
    RegExError: 'Fire cifre',
  },
  {
    InputId: 'OldZipCode',
    Type: TEXT,
    Label: 'Tidligere postnummer',
    RegExClient: '^[0-9]{4}$',
    RegExError: 'Fire cifre',
  },
  { InputId: 'Broken', Type: TEXT, Label: 'Andet', RegExClient: '(' },
];
const inputModel = Object.fromEntries([
  ...definitions.map((definition) => [definition.InputId, definition]),
  ['Password', { InputId: 'Password', Type: TEXT, RequiredErrorMessage: 'Skriv en adgangskode' }],
]);
const requiredFields = ['Email', 'Password', 'FirstName'];

function ExampleForm({ send }: { send: (values: object) => void }) {
  const { control, handleSubmit } = useForm({ mode: 'onChange' });
  const [focus, setFocus] = useState('');
  const submit = useSubmit(handleSubmit(send));
  return (
    <>
      {definitions.map((definition) => (
        <ControlledInput
          key={definition.InputId}
          control={control}
          inputModel={definition}
          requiredFields={requiredFields}
          onFocus={(id) => setFocus(id === 'PasswordStrict' ? 'Password' : id)}
          onBlur={() => setFocus('')}
        />
      ))}
      <Button caps={false} title="Send" onPress={submit} />
      <InputError control={control} focus={focus} inputModel={inputModel} />
    </>
  );
}

function openForm() {
  const send = jest.fn();
  const app = createTestApp();
  app.render(<ExampleForm send={send} />);
  return { send, app };
}

const type = (label: string, ...texts: string[]) =>
  act(async () => {
    const field = screen.getByLabelText(label);
    field.focus();
    for (const value of texts) fireEvent.change(field, { target: { value } });
  });
const press = (times = 1) =>
  act(async () => {
    for (let count = 0; count < times; count += 1) fireEvent.click(screen.getByText('Send'));
  });
const message = () => screen.queryByRole('alert')?.textContent;

test.each([
  ['E-mail', ['a', ''], 'Skriv din e-mail'],
  ['E-mail', ['anna.velora.test'], 'Tjek din e-mail'],
  ['E-mail', ['Anna@Velora.Test'], undefined],
  ['Ny adgangskode', ['a', ''], 'Skriv en adgangskode'],
  ['Ny adgangskode', ['abc1'], 'Mindst 6 tegn'],
  ['Ny adgangskode', ['abcdef'], 'Mindst ét tal'],
  ['Ny adgangskode', ['abcde1'], undefined],
  ['Fornavn', ['   '], 'Skriv dit navn'],
  ['Postnummer', ['47'], 'Fire cifre'],
  ['Andet', ['a'], undefined],
])('%s with %j shows %j, but only while it is focused', async (label, texts, expected) => {
  openForm();
  await type(label, ...texts);
  expect(message()).toBe(expected);
  await act(async () => screen.getByLabelText(label).blur());
  expect(message()).toBeUndefined();
});

test('a phone says each error once, however long the user types', async () => {
  const say = jest.spyOn(speech, 'say');
  openForm();
  for (const text of ['a', 'ab', 'abcdef', 'abcdefg']) await type('Ny adgangskode', text);
  for (const text of ['4', '47']) await type('Postnummer', text);
  await type('Tidligere postnummer', '4');
  // Back to a field that still has the same error.
  await type('Postnummer');
  expect(say.mock.calls.flat()).toEqual([
    'Mindst 6 tegn',
    'Mindst ét tal',
    'Fire cifre',
    'Fire cifre',
    'Fire cifre',
  ]);
});

test.each([
  ['a full screen', undefined, 260],
  ['a screen above the tab bar', 76, 184],
])('on %s the message lies on the keyboard', async (_, tabBar, lift) => {
  const height = new Animated.Value(260);
  jest.spyOn(keyboard, 'useHeight').mockReturnValue(height);
  createTestApp().render(
    <BottomTabBarHeightContext value={tabBar}>
      <ExampleForm send={jest.fn()} />
    </BottomTabBarHeightContext>,
  );
  await type('E-mail', 'a');
  expect(screen.getByRole('alert').style.transform).toBe(`translateY(-${lift}px)`);
});

test('an invalid form is not sent, and the first invalid field gets the focus', async () => {
  const { send } = openForm();
  const say = jest.spyOn(speech, 'say').mockClear();
  await press();
  expect(send).not.toHaveBeenCalled();
  expect(document.activeElement).toBe(screen.getByLabelText('E-mail'));
  expect(message()).toBe('Skriv din e-mail');
  await press();
  expect(say.mock.calls.flat()).toEqual(['Skriv din e-mail', 'Skriv din e-mail']);
});

test('a form is not sent before its fields are there, and says so', async () => {
  const send = jest.fn();
  const EarlyForm = () => {
    const { control, handleSubmit } = useForm();
    return (
      <>
        <FormFields
          control={control}
          inputModel={{}}
          fields={['Email', 'PasswordStrict']}
          requiredFields={['Password']}
        />
        <Button caps={false} title="Send" onPress={handleSubmit(send)} />
      </>
    );
  };
  createTestApp().render(<EarlyForm />);
  await press();
  expect(send).not.toHaveBeenCalled();
  screen.getByText(danishTexts.ErrorTextGeneric);
});

test('a form is sent only once until the request has ended, even if its button is pressed again', async () => {
  const { send, app } = openForm();
  await type('E-mail', 'joerg@müller.de');
  await type('Ny adgangskode', 'karrusel1');
  await type('Fornavn', 'Anna');
  send.mockImplementation(() => app.store.dispatch(addSpinnerWithId('1')));
  await press(3);
  await press();
  expect(send).toHaveBeenCalledTimes(1);

  act(() => void app.store.dispatch(removeSpinnerWithId('1')));
  await press();
  expect(send).toHaveBeenCalledTimes(2);
});

test('a birthday field suggests a date but stays empty until the user selects one', async () => {
  const { send } = openForm();
  await type('E-mail', 'anna@velora.test');
  await type('Ny adgangskode', 'karrusel1');
  await type('Fornavn', 'Anna');
  const field = screen.getByLabelText<HTMLInputElement>('Fødselsdag');
  expect(field.value).toMatch(/^\d{4}-\d{2}-\d{2}$/);
  await press();
  expect(send.mock.lastCall?.[0]).toMatchObject({ Password: 'karrusel1', Birthday: undefined });

  await type('Fødselsdag', '0019-05-17', '2999-05-17', '1990-05-17');
  await press();
  expect(send.mock.lastCall?.[0].Birthday).toEqual({ year: 1990, month: 5, date: 17 });
});
