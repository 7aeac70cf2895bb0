import { useState } from 'react';
import { useForm } from 'react-hook-form';

import type { GalleryPage } from '@/app/gallery/galleryPage';
import type { InputModel } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { ControlledInput } from '@/ui/forms/ControlledInput';
import { InputError } from '@/ui/forms/InputError';
import { UIDatePickerNative } from '@/ui/forms/UIDatePickerNative';
import { UIInput } from '@/ui/forms/UIInput';
import { UIPasswordInput } from '@/ui/forms/UIPasswordInput';
import { UISelect } from '@/ui/forms/UISelect';
import { useSubmit } from '@/ui/forms/useSubmit';

const inputModel: InputModel = {
  Email: {
    InputId: 'Email',
    Type: 0,
    Label: 'E-mail',
    PlaceHolder: 'navn@eksempel.dk',
    IsEmail: true,
    RequiredErrorMessage: 'Skriv din e-mail',
    ErrorMessage: 'Tjek, om e-mailen er skrevet rigtigt',
  },
  Password: {
    InputId: 'Password',
    Type: 0,
    Label: 'Adgangskode',
    IsPassword: true,
    RequiredErrorMessage: 'Skriv din adgangskode',
  },
  PasswordStrict: {
    InputId: 'PasswordStrict',
    Type: 0,
    Label: 'Vælg en adgangskode',
    IsPassword: true,
    MinLength: 8,
    RegExClient: '[0-9]',
    MinLengthErrorMessage: 'Mindst 8 tegn',
    RegExError: 'Brug mindst ét tal, så ingen andre kan gætte din adgangskode',
  },
  Birthday: { InputId: 'Birthday', Type: 7, Label: 'Fødselsdag' },
  Country: {
    InputId: 'Country',
    Type: 3,
    Label: 'Hvor bor du?',
    PlaceHolder: 'Land',
    Options: [
      { Title: 'Danmark', Value: 'DK' },
      { Title: 'Sverige', Value: 'SE' },
      { Title: 'Det Forenede Kongerige Storbritannien', Value: 'GB' },
    ],
  },
};
const shown = ['Email', 'PasswordStrict', 'Birthday', 'Country'];
const requiredFields = ['Email', 'Password'];

/** A complete form, with the error message at the bottom of the screen. */
function ExampleForm() {
  const [focus, setFocus] = useState('');
  const { control, handleSubmit } = useForm({ mode: 'onChange', defaultValues: { Country: 'DK' } });
  const submit = useSubmit(handleSubmit(() => {}));
  return (
    <>
      {shown.map((id) => (
        <ControlledInput
          key={id}
          control={control}
          inputModel={inputModel[id] ?? { InputId: id, Type: -1 }}
          requiredFields={requiredFields}
          onFocus={(inputId) => setFocus(inputId.replace('Strict', ''))}
          onBlur={() => setFocus('')}
        />
      ))}
      <Button title="Opret konto" outerStyle={{ marginTop: 20 }} onPress={submit} />
      <InputError control={control} focus={focus} inputModel={inputModel} />
    </>
  );
}

const press = () => {};

export const forms: GalleryPage = {
  'A form': [['tap the button, then a field', <ExampleForm />]],
  UIInput: [
    ['empty', <UIInput label="Fornavn" placeHolder="Fornavn" />],
    ['filled', <UIInput label="Fornavn" value="Anna Margrethe" />],
    ['error', <UIInput error label="E-mail" value="anna.margrethe.oestergaard@velora" />],
    ['read only', <UIInput blocked label="Kortnummer" value="9208 1234 5678 9012" />],
  ],
  UIPasswordInput: [
    ['filled', <UIPasswordInput label="Adgangskode" value="karrusel1843" />],
    ['error', <UIPasswordInput error label="Adgangskode" value="karrusel" />],
  ],
  UISelect: [
    [
      'opens its list',
      <UISelect
        label="Land"
        headerTitle="Hvor bor du?"
        options={inputModel['Country']?.Options ?? []}
        value="GB"
        onChange={press}
      />,
    ],
  ],
  UIDatePickerNative: [
    [
      '',
      <UIDatePickerNative
        label="Fødselsdag"
        value={{ year: 1990, month: 6, date: 15 }}
        onChange={press}
      />,
    ],
    ['error', <UIDatePickerNative error label="Fødselsdag" value={null} onChange={press} />],
  ],
};
